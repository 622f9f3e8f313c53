namespace Engine;

/// <summary>A component with a natural size: a text, a picture, a column.</summary>
public interface IMeasured
{
    /// <summary>Returns the height or the width of the content. A height may depend on the object's width, but not the other way round.</summary>
    float Measure(bool vertical);
}
