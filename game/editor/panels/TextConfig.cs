/*
 * Binds a new text's message, place, size, font, speed, colour and depth to a TextData, and keeps
 * a draggable preview of it. Init creates the preview with a label and then its frame. After that
 * PreviewConfig calls Show on each late update, which copies the inputs to the preview as far as
 * they hold usable numbers.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a new text without a window.</summary>
public sealed class TextConfig : PreviewConfig<TextData>
{
    Input _message, _sizex, _sizey, _fontsize, _speed, _red, _green, _blue, _alpha, _depth;
    Toggle _addLog;

    protected override void BindFields(TextData data)
    {
        form.Message(_message, ref data._message);
        form.Int(_x, ref data._x);
        form.Int(_y, ref data._y);
        form.Int(_sizex, ref data._sizex);
        form.Int(_sizey, ref data._sizey);
        form.Int(_fontsize, ref data._fontsize);
        form.Int(_speed, ref data._speed);
        form.Float(_red, ref data._red);
        form.Float(_green, ref data._green);
        form.Float(_blue, ref data._blue);
        form.Float(_alpha, ref data._alpha);
        form.Int(_depth, ref data._depth);
        form.Switch(_addLog, ref data._addLog);
    }

    public override void Init(int editIndex)
    {
        base.Init(editIndex);
        _ControlObject = AddPreview("テキスト作成");
        _ControlObject.Add<Label>().Rich = true;
        AddFrame(_ControlObject);
    }

    protected override void Show(SceneObject preview)
    {
        SyncPosition(preview);
        var text = preview.Get<Label>()!;
        // Needs both numbers; with only one, the preview keeps its last size. It begins at zero,
        // and the frame stays hidden until the width is above 0.
        if (ConfigForm.Typed(_sizex) is { } width && ConfigForm.Typed(_sizey) is { } height) preview.Size = new((int)width, (int)height);
        // Half-typed or extreme sizes are passed over: 0 or 1000 leaves the font as it was, 24 is
        // applied.
        if (ConfigForm.Typed(_fontsize) is > 0 and < 1000 and var font) ScriptText.ApplyFont(text, (int)font);
        // The colour changes only when all four parts are numbers, so clearing one input while
        // typing keeps the last colour.
        if (ConfigForm.Typed(_red) is { } red && ConfigForm.Typed(_green) is { } green
            && ConfigForm.Typed(_blue) is { } blue && ConfigForm.Typed(_alpha) is { } alpha) text.Color = StoryColor.Of(red, green, blue, alpha);
        // A vertical bar in the message stands for a line break: "a|b" appears on two lines, while
        // the input keeps the bar.
        text.Text = _message.Text.Replace('|', '\n');
    }
}
