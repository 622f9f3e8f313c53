using Engine;

namespace MirelQuorin.Desktop;

static class Program
{
    static int Main(string[] args)
    {
        try
        {
            var options = StartOptions.Read(args);
            // Players see only warnings and errors in the terminal.
            if (EnvironmentManager.Environment != EnvType.Development) Log.PrintLevel = LogLevel.Warning;
            using var launcher = new Launcher(options, offscreen: false);
            // If this player's game is already open, its window comes to the front instead.
            if (launcher.IsTaken && FolderLock.RequestWindow(PlayerFolder.Path)) return 0;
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
