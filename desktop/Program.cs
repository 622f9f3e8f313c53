using Engine;

namespace MirelQuorin.Desktop;

static class Program
{
    static int Main(string[] args)
    {
        try
        {
            using var launcher = new Launcher(StartOptions.Read(args), offscreen: false);
            // A double click opens one game: the window that stands already comes forward.
            if (launcher.IsTaken && FolderKey.Knock(PlayerFolder.Path)) return 0;
            WebPage.UseBrowser = true;
            launcher.Host.Run();
            return 0;
        }
        catch (ArgumentException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 2;
        }
        catch (NoFontException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        catch (NoDisplayException fault)
        {
            Console.Error.WriteLine($"{fault.Message} Without one, ./drive FILE plays it from a script.");
            return 1;
        }
    }
}
