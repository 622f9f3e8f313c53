namespace Engine;

/// <summary>A switch, or a radio button if there is a <see cref="ToggleGroup"/> around it.</summary>
public class Toggle : Button
{
    /// <summary>Raised when the player switches it, not when code sets <see cref="On"/>.</summary>
    [XmlName("change")] public event Action<bool>? Changed;

    public bool On { get => Selected; set => Choose(value); }

    void Choose(bool on)
    {
        if (on && Object.FindInParents<ToggleGroup>() is { } group)
            foreach (var other in group.Object.FindAll<Toggle>())
                if (other != this) other.Selected = false;
        Selected = on;
    }

    protected override void OnTap()
    {
        if (On && Object.FindInParents<ToggleGroup>() is { CanBeEmpty: false }) return;
        Choose(!On);
        Changed?.Invoke(On);
    }
}
