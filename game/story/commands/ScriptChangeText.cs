namespace MirelQuorin.Stories;

public sealed class ScriptChangeText : ScriptControl<TextChangeData>
{
    public override void Init(TextChangeData data)
    {
        Change(data, "");
        Done();
    }

    /// <summary>Types another text into the object that the command names.</summary>
    internal static void Change(TextChangeData data, string logColor) =>
        Story.SeachNameObject(data._changeObjectName)?.Get<ScriptText>()
            ?.ResetText(data._message, data._speed, data._fontSize, data._addLog, logColor);
}
