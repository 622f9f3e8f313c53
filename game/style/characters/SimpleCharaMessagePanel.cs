namespace MirelQuorin;

/// <summary>Introduces a Style that the player has just received. Each tap shows the next paragraph.</summary>
public sealed class SimpleCharaMessagePanel : Component
{
    Figure _charaImage;
    VerticalText _nameText;
    SceneObject _Board;

    /// <summary>Pictures of other characters' costumes in the background.</summary>
    List<ContentPicture> _Costumes;
    Label _messageText;
    string[] _firstMessageSqlit = [];
    int _firstMessageListCount;
    bool isClosing;

    /// <summary>The view that is told about the progress; by default the one that contains the panel.</summary>
    public IIntroductionHost? Owner { private get => field ?? Object.Parent?.FindInParents<IIntroductionHost>(); set; }

    /// <summary>Introduces a Style that was drawn.</summary>
    public void Init(UserGachaDto.GachaLotoInfo info)
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, SoundConstants.SYSTEM_GACHA_WHITE_OUT);
        Init(info.reward_info.reward_id, ApiCommonDto.userGachaInfo?.style_list);
    }

    /// <summary>Introduces a Style from a present, or again from its own page.</summary>
    public void Init(UserPresentDto.PresentInfo present) =>
        Init(present.reward_id, PresentReceivePanel.Exists ? ApiCommonDto.userPresentInfo?.user_style_list : null);

    void Init(string id, List<StyleEntity.StyleInfo>? known)
    {
        var chara = id[..Math.Min(2, id.Length)];
        _charaImage.Load(id, chara, found =>
        {
            if (!found) Log.Error($"the archive of {id} is missing");
        });
        ShowCostumes(chara);
        var style = (known ?? LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_MST_STYLE_LIST)).Find(style => style.style_id == id);
        _firstMessageSqlit = (style?.first_text ?? "").Split("\n\n");
        _firstMessageListCount = 0;
        _nameText.Text = style?.style_name ?? "";
        _Board.Size = new(_Board.Size.X, _nameText.Length + 78);
        _messageText.Text = _firstMessageSqlit[0];
        Object.Play("SimpleCharaMessagePanelStart");
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT + id, SoundConstants.STYLE_WARD);
    }

    /// <summary>Shows costumes of other characters in random order behind the one who speaks.</summary>
    void ShowCostumes(string chara)
    {
        var others = Enumerable.Range(1, CommonConstants.CHARA_COUNT).Select(number => $"{number:X2}").Where(other => other != chara).ToArray();
        GameRandom.Any.Shuffle(others);
        foreach (var (place, other) in _Costumes.Zip(others))
        {
            place.File = $"40/style/costume_{other}.png";
            place.Show();
        }
    }

    public void OnCloseButton()
    {
        if (isClosing) return;
        SoundManager.Tap();
        if (++_firstMessageListCount < _firstMessageSqlit.Length)
        {
            _messageText.Text = _firstMessageSqlit[_firstMessageListCount];
            Object.Play("nod");
            return;
        }
        isClosing = true;
        Owner?.OnTextRead();
        Object.Play("SimpleCharaMessagePanelEnd");
    }

    public void FadeInAnimationFadeCompleteCallBack() => Owner?.OnCovered();

    public void FadeOutAnimationFadeCompleteCallBack() => Owner?.OnFaded();

    public void EndAnimationCallBack()
    {
        var owner = Owner;
        Object.Destroy();
        owner?.OnClosed();
    }
}
