namespace MirelQuorin.Stories;

public sealed class ScriptChangeText : ScriptControl<TextChangeData>
{
    public override void Init(TextChangeData data) => Init(data, "");

    /// <param name="logColor">The colour of the text in the backlog; "" for the usual one.</param>
    public void Init(TextChangeData data, string logColor)
    {
        Change(data, logColor);
        Done();
    }

    /// <summary>Types another text into the object that the command names.</summary>
    internal static void Change(TextChangeData data, string logColor) =>
        Story.SeachNameObject(data._changeObjectName)?.Get<ScriptText>()
            ?.ResetText(data._message, data._speed, data._fontSize, data._addLog, logColor);
}
