namespace MirelQuorin;

/// <summary>The dialog for all messages and questions of the game.</summary>
public sealed class SystemPopup : SingletonComponentFast<SystemPopup>
{
    /// <summary>The text colour for what the player lacks.</summary>
    public const string Shortage = "#ffa200";

    const float Smallest = 520, TextMargin = 366, Narrowest = 800, Widest = 1080, Step = 40;

    /// <summary>Colours in texts that were chosen for dark backgrounds, and the colours that replace them on the cream-coloured popup.</summary>
    static readonly (string Pale, string Deep)[] onCream = [(CommonConstants.COLORCODE_DARKORANGE, $"{Rgba.Parse("gold_deep")}"), (Shortage, "#a8590c")];

    SceneObject _Sheet;
    Label _TitleText, _BodyText;
    SceneObject _CenterButtonGroup, _RightButtonGroup, _LeftButtonGroup;
    Button _CenterButton, _RightButton, _SkipButton, _LeftButton;
    bool _closeFlag = true;
    Input? focusedInput;

    /// <summary>A remark that is added to a question, smaller and in gold.</summary>
    public static string SmallPrint(int size, string text) => $"<color={CommonConstants.COLORCODE_DARKORANGE}><size={size}>{text}</size></color>";

    public void DisplayPopup(string title, string body, Action? mainMethod, Action? subMethod, bool closeFlag)
    {
        Fill(title, body, closeFlag, subMethod != null);
        _RightButton.Show();
        _SkipButton.Hide();
        if (subMethod == null) _CenterButton.Click = mainMethod;
        else (_RightButton.Click, _LeftButton.Click) = (mainMethod, subMethod);
    }

    public void DisplaySkipPopup(string title, string body, Action? mainMethod, Action? subMethod, bool closeFlag)
    {
        Fill(title, body, closeFlag, true);
        _RightButton.Hide();
        _SkipButton.Show();
        (_SkipButton.Click, _LeftButton.Click) = (mainMethod, subMethod);
    }

    /// <summary>Returns the focus to the input field that had it before.</summary>
    protected override void OnHide()
    {
        if (focusedInput is { Active: true }) focusedInput.Focus();
        focusedInput = null;
    }

    /// <summary>Makes the buttons of this text wait until the player has paused.</summary>
    internal bool AwaitsPause
    {
        set
        {
            foreach (var button in new[] { _CenterButton, _RightButton, _LeftButton }) button.Object.AwaitsPause = value;
        }
    }

    void Fill(string title, string body, bool closeFlag, bool two)
    {
        // Some texts refer to the second button by this name. It gives an answer, too, so quick clicks mustn't press it.
        var hasTwoAnswers = body.Contains("キャンセル");
        AwaitsPause = hasTwoAnswers;
        Object.State = hasTwoAnswers ? "cancel" : "";
        focusedInput = Input.Last ?? focusedInput;
        focusedInput?.RemoveFocus();
        _closeFlag = closeFlag;
        _BodyText.Rich = body.Contains("<color=");
        foreach (var (pale, deep) in onCream) body = body.Replace(pale, deep, StringComparison.OrdinalIgnoreCase);
        (_TitleText.Text, _BodyText.Text) = (title, body);
        // As narrow as possible without additional line breaks.
        var least = HeightAt(Widest);
        var width = Narrowest;
        while (width < Widest && HeightAt(width) > least) width += Step;
        _Sheet.Size = new(width, Math.Max(Smallest, HeightAt(width) + TextMargin));
        _CenterButtonGroup.Shown = !two;
        _RightButtonGroup.Shown = _LeftButtonGroup.Shown = two;
    }

    float HeightAt(float width)
    {
        _Sheet.Size = new(width, Smallest);
        return _BodyText.Object.Size.Y;
    }

    /// <summary>Plays the tap sound, and closes the popup before the button's action runs, which may open the next one.</summary>
    public void OnClick()
    {
        SoundManager.Tap();
        if (!_closeFlag) return;
        Hide();
        CommonLoading.Instance.UpdateBlocking();
        (_TitleText.Text, _BodyText.Text) = ("", "");
    }
}
