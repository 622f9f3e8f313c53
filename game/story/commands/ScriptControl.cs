namespace MirelQuorin.Stories;

/// <summary>Executes the commands of one kind.</summary>
public abstract class ScriptControl<T> : ScriptBaseControl where T : ScriptBaseData
{
    public abstract void Init(T data);
}
