namespace MirelQuorin;

/// <summary>Takes over an account from another device.</summary>
public sealed class DataTrancefarView : Overlay<DataTrancefarView>;
