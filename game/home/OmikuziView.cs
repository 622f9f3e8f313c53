namespace MirelQuorin;

/// <summary>Paper lots, one a day for nothing.</summary>
public sealed class OmikuziView : Overlay<OmikuziView>;
