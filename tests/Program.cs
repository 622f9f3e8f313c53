namespace MirelQuorin.Tests;

/// <summary>The developers' commands: <c>./drive</c> and <c>./bench</c> call them.</summary>
static class Program
{
    static int Main(string[] args) => args.FirstOrDefault() switch
    {
        "drive" => DriveCommand.Run(args[1..]),
        "bench" when args.ElementAtOrDefault(1) == "fights" => FightTable.Run(args[2..]),
        "bench" => Bench.Run(args.ElementAtOrDefault(1)),
        _ => Usage(),
    };

    static int Usage()
    {
        Console.Error.WriteLine("drive FILE [options], bench [NAME]");
        return 2;
    }
}
