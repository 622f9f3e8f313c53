namespace Engine;

public interface IWheel
{
    /// <summary>Whether the component uses the mouse wheel now. If not, its parents are asked.</summary>
    bool CanScroll => true;
    void Wheel(float notches);
}
