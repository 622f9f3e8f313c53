namespace MirelQuorin.Tests;

/// <summary><c>./bench</c>: the engine's rows, or the table of fights. <c>--once</c> lets each row run without judging it.</summary>
static class Program
{
    static int Main(string[] args) => args is ["fights", ..]
        ? FightTable.Run(args[1..])
        : Bench.Run(args.FirstOrDefault(word => word != Bench.Once), args.Contains(Bench.Once));
}
