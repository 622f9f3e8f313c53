namespace Engine;

/// <summary>A component that knows how large the things are that it holds: a text, a picture, a column.</summary>
public interface IMeasured
{
    /// <summary>Height or width. A height may ask for the width of its object, never the other way round.</summary>
    float Measure(bool upright);
}
