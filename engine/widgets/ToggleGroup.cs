namespace Engine;

/// <summary>Allows only one of the toggles inside it to be on.</summary>
public sealed class ToggleGroup : Component
{
    public bool CanBeEmpty { get; set; }
}
