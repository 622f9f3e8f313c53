namespace MirelQuorin;

/// <summary>Content that is still being made on this machine: on the first start the title opens before all is there.</summary>
public static class ContentsMaking
{
    /// <summary>How much is done, from 0 to 1. Null: all there can be is there.</summary>
    public static float? Share { get; set; }

    /// <summary>It has ended before all was made: this lets it go on. Null: it is at work, or done.</summary>
    public static Action? Again { get; set; }

    /// <summary>A file didn't come, which is a fault only once all is there.</summary>
    public static void TellMissing(string address, string? fault)
    {
        var told = $"{ContentPath.Read(address)} : {fault}";
        if (Share == null) Log.Error(told);
        else Log.Info(told);
    }
}
