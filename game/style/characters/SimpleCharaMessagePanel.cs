namespace MirelQuorin;

/// <summary>A Style that the player meets for the first time introduces itself, a paragraph for each tap.</summary>
public sealed class SimpleCharaMessagePanel : Component
{
    Figure _charaImage;
    UprightText _nameText;
    SceneObject _Board;

    /// <summary>Costumes that aren't due yet.</summary>
    List<ContentPicture> _Waiting;
    Label _messageText;
    string[] _firstMessageSqlit = [];
    int _firstMessageListCount;
    bool leaves;

    /// <summary>Who shows the panel; usually it lies within them.</summary>
    public IIntroduces? Owner { private get => field ?? Object.Parent?.Around<IIntroduces>(); set; }

    /// <summary>After a draw.</summary>
    public void Init(UserGachaDto.GachaLotoInfo info)
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, SoundConstants.SYSTEM_GACHA_WHITE_OUT);
        Init(info.reward_info.reward_id, ApiCommonDto.userGachaInfo?.style_list);
    }

    /// <summary>Out of a present, or once more on its own page.</summary>
    public void Init(UserPresentDto.PresentInfo present) =>
        Init(present.reward_id, PresentReceivePanel.Exists ? ApiCommonDto.userPresentInfo?.user_style_list : null);

    void Init(string id, List<StyleEntity.StyleInfo>? known)
    {
        var chara = id[..Math.Min(2, id.Length)];
        _charaImage.Wear(id, chara);
        HangUp(chara);
        var style = (known ?? LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_MST_STYLE_LIST)).Find(style => style.style_id == id);
        _firstMessageSqlit = (style?.first_text ?? "").Split("\n\n");
        _firstMessageListCount = 0;
        _nameText.Text = style?.style_name ?? "";
        _Board.Size = new(_Board.Size.X, _nameText.Length + 78);
        _messageText.Text = _firstMessageSqlit[0];
        Object.Play("SimpleCharaMessagePanelStart");
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT + id, SoundConstants.STYLE_WARD);
    }

    /// <summary>Others wait behind whoever speaks, each time in another order; never her own costume.</summary>
    void HangUp(string chara)
    {
        var others = Enumerable.Range(1, CommonConstants.CHARA_COUNT).Select(number => $"{number:X2}").Where(other => other != chara).ToArray();
        Chance.Any.Shuffle(others);
        foreach (var (place, other) in _Waiting.Zip(others))
        {
            place.File = $"40/style/costume_{other}.png";
            place.Show();
        }
    }

    public void OnCloseButton()
    {
        if (leaves) return;
        SoundManager.Tap();
        if (++_firstMessageListCount < _firstMessageSqlit.Length)
        {
            _messageText.Text = _firstMessageSqlit[_firstMessageListCount];
            Object.Play("nod");
            return;
        }
        leaves = true;
        Owner?.OnLastWord();
        Object.Play("SimpleCharaMessagePanelEnd");
    }

    public void FadeInAnimationFadeCompleteCallBack() => Owner?.OnCovered();

    public void FadeOutAnimationFadeCompleteCallBack() => Owner?.OnFaded();

    public void EndAnimationCallBack()
    {
        var owner = Owner;
        Object.Destroy();
        owner?.OnOver();
    }
}
