/*
 * Gives the named text a new colour and retypes it; objects without a ScriptText are skipped.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptChangeTextAndColor : ScriptControl<TextAndColorChangeData>
{
    public override void Init(TextAndColorChangeData data)
    {
        if (Story.SeachNameObject(data._changeObjectName)?.Get<ScriptText>() is { } text)
        {
            text.ChangeTextColor(data._colorChange);
            // The empty colour keeps the backlog's usual one.
            text.ResetText(data._message, data._speed, data._fontSize, data._addLog, "");
        }
        Done();
    }
}
