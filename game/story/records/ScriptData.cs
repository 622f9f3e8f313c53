namespace MirelQuorin.Stories;

/// <summary>A kind of command.</summary>
public abstract class ScriptData<T> : ScriptBaseData where T : ScriptData<T>, new()
{
    public sealed override ScriptBaseData Clone() => new T();
}
