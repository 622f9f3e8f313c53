namespace Engine;

public interface IWheel
{
    void Wheel(float notches);
}
