namespace Engine;

/// <summary>A component that is told when its object is pressed and released.</summary>
public interface ITouch
{
    void Press(Vector2 canvas);
    /// <summary>Called at the release. <paramref name="tapped"/> is false after a drag or a hold, outside the object, and if it is disabled.</summary>
    void Release(bool tapped);
}
