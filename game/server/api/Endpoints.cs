namespace MirelQuorin;

/// <summary>Stands in every scene and brings all calls to the server, so that each caller finds its own.</summary>
public sealed class Endpoints : Component
{
    static readonly Type[] calls =
        [.. typeof(Endpoints).Assembly.GetTypes().Where(t => !t.IsAbstract && typeof(ICall).IsAssignableFrom(t))];

    /// <summary>One that was open when the game was closed, perhaps that of an earlier version.</summary>
    internal static ICall? Named(string name) => Array.Find(calls, call => call.Name == name) is { } call ? (ICall)Activator.CreateInstance(call)! : null;

    protected override void OnCreate()
    {
        foreach (var call in calls) Object.Add((Component)Activator.CreateInstance(call)!);
    }
}
