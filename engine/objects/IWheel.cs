namespace Engine;

public interface IWheel
{
    /// <summary>False leaves the wheel to what stands around.</summary>
    bool Turns => true;
    void Wheel(float notches);
}
