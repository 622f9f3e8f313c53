using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// Runs the server without the game, for tools and tests that connect to it. Arguments: PLAYER CONTENT [PORT]. It prints its port and runs until its
/// standard input ends.
/// </summary>
static class Program
{
    static int Main(string[] args)
    {
        if (args is not [var player, var content, ..] || !int.TryParse(args.ElementAtOrDefault(2) ?? "0", out var port))
        {
            Log.Print("Arguments: PLAYER CONTENT [PORT], which are the player's folder, the folder of the content files and the server's port.");
            return 1;
        }
        try
        {
            // This process has no window that it could show.
            using var folderLock = FolderLock.Take(player, static answer => answer(false));
            if (folderLock == null)
            {
                Log.Print($"Another game is using {player}. Close it first, or name another folder.");
                return 1;
            }
            using var server = LocalServer.Start(new() { AccountFolder = ServerOptions.AccountsOf(player), ContentFolder = content, Port = port });
            Console.WriteLine(server.Port);
            Console.In.ReadToEnd();
            return 0;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException or PortException or MasterException)
        {
            Log.Print(fault.Message);
            return 1;
        }
    }
}
