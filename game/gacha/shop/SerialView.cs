namespace MirelQuorin;

/// <summary>Takes the codes of campaigns.</summary>
public sealed class SerialView : Overlay<SerialView>;
