namespace MirelQuorin;

/// <summary>Stands in every scene and brings all calls to the server, so that each caller finds its own.</summary>
public sealed class Endpoints : Component
{
    static readonly Type[] calls =
        [.. typeof(Endpoints).Assembly.GetTypes().Where(t => !t.IsAbstract && typeof(ICall).IsAssignableFrom(t))];

    protected override void OnCreate()
    {
        foreach (var call in calls) Object.Add((Component)Activator.CreateInstance(call)!);
    }
}
