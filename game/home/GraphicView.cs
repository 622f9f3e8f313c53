namespace MirelQuorin;

/// <summary>How fine the pictures are.</summary>
public sealed class GraphicView : Overlay<GraphicView>;
