namespace MirelQuorin;

/// <summary>Nine missions on one card.</summary>
public sealed class PanelMissionView : Overlay<PanelMissionView>;
