namespace Engine;

/// <summary>An element that isn't built until somebody asks for a copy.</summary>
public sealed class Template
{
    readonly Plan plan;
    readonly SceneObject? parent;

    internal Template(Plan plan, SceneObject? parent)
    {
        this.plan = plan;
        this.parent = parent;
    }

    /// <summary>What stood behind the template in its file stays behind its copies.</summary>
    internal SceneObject? Next;

    public string Where => plan.Where;

    /// <summary>Builds the element where it stands, or on top of another parent.</summary>
    public SceneObject Copy(SceneObject? into = null)
    {
        var place = into ?? parent ?? Stage.Scene;
        var index = into == null && Next is { Alive: true } && Next.Parent == place ? Next.Index : int.MaxValue;
        return new ScreenBuilder().Build(plan, place, index);
    }

    public T Copy<T>(SceneObject? into = null) where T : Component =>
        Copy(into).Find<T>() ?? throw new InvalidOperationException($"{plan.Where}: no {typeof(T).Name} in this template");
}
