namespace MirelQuorin;

/// <summary>Shows the code that takes this account to another device.</summary>
public sealed class DataPassView : Overlay<DataPassView>;
