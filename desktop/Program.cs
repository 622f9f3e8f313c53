using Engine;

namespace MirelQuorin.Desktop;

static class Program
{
    static int Main(string[] args)
    {
        try
        {
            var options = StartOptions.Read(args);
            // Who only plays wants to hear what is wrong, and nothing else.
            if (EnvironmentManager.Environment != EnvType.Development) Log.Printed = LogLevel.Warning;
            using var launcher = new Launcher(options, offscreen: false);
            // A double click opens one game: the window that stands already comes forward.
            if (launcher.IsTaken && FolderKey.Knock(PlayerFolder.Path)) return 0;
            WebPage.UseBrowser = true;
            launcher.Host.Run();
            return 0;
        }
        catch (ArgumentException fault)
        {
            Log.Print(fault.Message);
            return 2;
        }
        catch (NoFontException fault)
        {
            Log.Print(fault.Message);
            return 1;
        }
        catch (NoDisplayException fault)
        {
            Log.Print(fault.Message + Launcher.WithoutDisplay);
            return 1;
        }
    }
}
