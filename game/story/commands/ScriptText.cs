namespace MirelQuorin.Stories;

/// <summary>A text that is typed letter by letter, on its own or in a window.</summary>
public sealed class ScriptText : ScriptControl<TextData>
{
    const float LineByFont = 1.65f, RimByFont = .1f, WidestRim = 6;

    float _showTextTime;
    TextData? _data;

    Label Text => Get<Label>()!;
    internal override SceneObject TintTarget => Object;

    /// <summary>The length of the text; 0 if there is none.</summary>
    internal int Length => _data?._message.Length ?? 0;

    /// <summary>Whether the text is being typed. Hidden texts and those with speed 0 don't count: they would never be complete.</summary>
    internal bool IsTyping => Active && _data?._speed > 0 && _showTextTime < Length;

    internal bool HasText => Length > 0;

    public override void Init(TextData data)
    {
        Object.Name = data._objectName;
        var text = Object.Add<Label>();
        ApplyFont(text, data._fontsize);
        text.Color = StoryColor.Of(data._red, data._green, data._blue, data._alpha);
        Object.MoveTo(Story._textTransform, Math.Max(0, data._depth));
        Object.Position = new(data._x, data._y);
        Object.Size = new(data._sizex, data._sizey);
        data._message = InsertUserName(data._message);
        if (data._message != "" && data._addLog == 1) Story.AddTextLog(data._message, "");
        InitDataOnly(data);
    }

    /// <summary>Gives a text a rim, so that it can be read on any background.</summary>
    internal static void ApplyFont(Label text, int font)
    {
        (text.Font, text.Lines, text.Weight) = (font, font * LineByFont, FontWeight.Medium);
        (text.Rim, text.RimWidth) = (Rgba.Parse("rim"), Math.Min(WidestRim, font * RimByFont));
    }

    public void InitDataOnly(TextData data)
    {
        _data = data;
        Text.Rich = true;
        SetToScriptSceneObjectList();
    }

    public void ResetText(string message, int speed, int fontSize, int addLog, string logColor)
    {
        _data ??= new();
        (_data._message, _data._speed, _data._fontsize) = (InsertUserName(message), speed, fontSize);
        (Text.Font, Text.Text) = (fontSize, "");
        _showTextTime = 0;
        Story._nextTapArrowObject.Hide();
        if (addLog == 1) Story.AddTextLog(_data._message, logColor);
        Story.SetCurrentTextScriptCheckObject(Object);
    }

    public void ChangeTextColor(string colorText)
    {
        if (StoryColor.TryParse(colorText, out var color)) Text.Color = color;
    }

    /// <summary>Completes the text. Returns false if it was complete already.</summary>
    public bool TextShowInstantly()
    {
        if (_showTextTime >= Length) return false;
        _showTextTime = Length;
        Type();
        return true;
    }

    protected override void OnUpdate()
    {
        if (_showTextTime >= Length) return;
        _showTextTime += Frame.RealDelta * Math.Max(0, _data!._speed);
        Type();
    }

    /// <summary>The whole text is laid out from the beginning, so no word jumps to the next line while it is typed.</summary>
    void Type()
    {
        var complete = _showTextTime >= Length;
        Text.Text = _data!._message;
        Text.Letters = complete ? -1 : (int)_showTextTime;
        Story._nextTapArrowObject.Shown = complete && !Story.IsWaiting && !Story.IsTyping;
    }

    /// <summary>Inserts the reader's name. A "&lt;" in it is replaced, so that it isn't read as a tag.</summary>
    internal static string InsertUserName(string text) =>
        text.Replace("[username]", ApiCommonDto.userStoryInfo?.user_info?.user_name.Replace('<', '＜') ?? "");
}
