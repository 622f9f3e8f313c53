namespace MirelQuorin.Tests;

/// <summary><c>./bench</c>: measures the engine; <c>./bench fights</c> prints the table of fights. <c>--once</c> runs each row without judging it.</summary>
static class Program
{
    static int Main(string[] args) => args is ["fights", ..]
        ? FightTable.Run(args[1..])
        : Bench.Run(args.FirstOrDefault(word => word != Bench.Once), args.Contains(Bench.Once));
}
