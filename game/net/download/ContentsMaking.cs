namespace MirelQuorin;

/// <summary>Content that is still being made on this machine: on the first start the title opens before all is there.</summary>
public static class ContentsMaking
{
    /// <summary>How much is done, from 0 to 1. Null: all there can be is there.</summary>
    public static float? Share { get; set; }

    /// <summary>A file didn't come, which is a fault only once all is there.</summary>
    public static void TellMissing(string address, string? fault)
    {
        var told = $"{ContentPath.Read(address)} : {fault}";
        if (Share == null) Log.Error(told);
        else Log.Info(told);
    }
}
