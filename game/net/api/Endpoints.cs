namespace MirelQuorin;

/// <summary>Creates all calls to the server. Part of every scene, so that each call's <c>Instance</c> exists.</summary>
public sealed class Endpoints : Component
{
    static readonly Type[] calls =
        [.. typeof(Endpoints).Assembly.GetTypes().Where(t => !t.IsAbstract && typeof(ICall).IsAssignableFrom(t))];

    protected override void OnCreate()
    {
        foreach (var call in calls) Object.Add((Component)Activator.CreateInstance(call)!);
    }
}
