namespace MirelQuorin;

/// <summary>The state of the content that is made on this machine. On the first start the title opens before all of it is finished.</summary>
public static class ContentsMaking
{
    /// <summary>The progress from 0 to 1; null if no more content will be made.</summary>
    public static float? Share { get; set; }

    /// <summary>Continues the work if it has stopped too early; null while it runs or when it is finished.</summary>
    public static Action? Again { get; set; }

    /// <summary>Logs a failed download, which is an error only when all content is made.</summary>
    public static void TellMissing(string address, string? fault)
    {
        var told = $"{ContentPath.Read(address)} : {fault}";
        if (Share == null) Log.Error(told);
        else Log.Info(told);
    }
}
