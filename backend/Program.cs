namespace MirelQuorin.Backend;

/// <summary>
/// The server alone, for tools and tests that want to talk to it from outside: ACCOUNTS CONTENT [PORT]. It prints its port
/// and runs until its input ends.
/// </summary>
static class Program
{
    static int Main(string[] args)
    {
        if (args is not [var accounts, var content, ..] || !int.TryParse(args.ElementAtOrDefault(2) ?? "0", out var port))
        {
            Console.Error.WriteLine("Name the folder of the accounts, that of the content files and, if it matters, a port.");
            return 1;
        }
        using var server = LocalServer.Start(new ServerOptions { AccountFolder = accounts, ContentFolder = content, Port = port });
        Console.WriteLine(server.Port);
        Console.In.ReadToEnd();
        return 0;
    }
}
