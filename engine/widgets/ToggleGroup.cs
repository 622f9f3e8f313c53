namespace Engine;

/// <summary>Of the toggles below it one is on.</summary>
public sealed class ToggleGroup : Component
{
    public bool CanBeEmpty { get; set; }
}
