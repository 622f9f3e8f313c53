using System.Diagnostics;

namespace Engine;

/// <summary>Shows web pages in the player's own browser.</summary>
public static class WebPage
{
    static readonly List<string> opened = [];

    /// <summary>Off: pages are only noted down, so that nothing opens while the game plays by itself.</summary>
    public static bool UseBrowser { get; set; }

    /// <summary>The addresses that were asked for, oldest first.</summary>
    public static IReadOnlyList<string> Opened => opened;

    /// <summary>Addresses come from servers too, and the system would start anything: only web pages are opened.</summary>
    public static void Open(string address)
    {
        if (address == "") return;
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Error($"\"{address}\" is no web page");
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
