namespace MirelQuorin.Stories;

/// <summary>Carries out the commands of one kind.</summary>
public abstract class ScriptControl<T> : ScriptBaseControl where T : ScriptBaseData
{
    public abstract void Init(T data);
}
