namespace MirelQuorin;

/// <summary>Presents that wait to be taken.</summary>
public sealed class PresentView : Overlay<PresentView>;
