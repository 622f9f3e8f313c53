namespace MirelQuorin.Stories;

/// <summary>A kind of command, and the component that executes it.</summary>
public abstract class ScriptData<T, TControl> : ScriptBaseData
    where T : ScriptData<T, TControl>, new()
    where TControl : ScriptControl<T>, new()
{
    public sealed override ScriptBaseData Clone() => new T();
    public sealed override void MainControlScript() => new SceneObject().Add<TControl>().Init((T)this);
}
