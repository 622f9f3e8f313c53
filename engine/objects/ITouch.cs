namespace Engine;

/// <summary>A component that wants to know that its object is pressed.</summary>
public interface ITouch
{
    void Press(Vector2 canvas);
    /// <summary>Let go, and whether that was a tap. A disabled object is never tapped.</summary>
    void Release(bool tapped);
}
