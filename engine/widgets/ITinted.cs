namespace Engine;

public interface ITinted
{
    Ink Color { get; set; }
}
