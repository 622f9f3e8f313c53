using System.Diagnostics;

namespace Engine;

/// <summary>Opens web pages in the player's browser.</summary>
public static class WebPage
{
    static readonly List<string> opened = [];

    /// <summary>If false, pages are only recorded, so that no browser opens while the game plays automatically.</summary>
    public static bool UseBrowser { get; set; }

    /// <summary>The addresses requested so far, oldest first.</summary>
    public static IReadOnlyList<string> Opened => opened;

    /// <summary>Opens an address if it is a web page. Others are refused: addresses also come from servers, and the system would start anything.</summary>
    public static void Open(string address)
    {
        if (address == "") return;
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Error($"\"{address}\" isn't a web address");
            return;
        }
        opened.Add(address);
        if (!UseBrowser) return;
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception fault) when (fault is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Error($"no browser opens {address}: {fault.Message}");
        }
    }
}
