namespace MirelQuorin;

/// <summary>Asks by what the server shall fill the current party.</summary>
public sealed class PartyAutoSelectPanel : Component
{
    const string None = "9";

    List<Button> _AutoSelectAttributeTabButtonList = [];
    Button _RemoveButton;
    SceneObject? home;

    static string Setting => PrefsConstants.P_AUTO_SELECT_ATTRIBUTEID + ApiCommonDto._partyId;

    /// <summary>"1" to "3" for a colour, "9" for any. Each party remembers its own.</summary>
    static string Attribute
    {
        get => Settings.Player.Get(Setting, None);
        set
        {
            Settings.Player.Set(Setting, value);
            Settings.Player.Save();
        }
    }

    /// <summary>Lies over header and menus, too.</summary>
    public void Open()
    {
        home ??= Object.Parent;
        Object.MoveTo(CommonView.Instance.Object);
        Show();
        UpdateAutoSelectAttributeTabState();
    }

    void Close()
    {
        Hide();
        Object.MoveTo(home);
    }

    void UpdateAutoSelectAttributeTabState()
    {
        for (var i = 0; i < _AutoSelectAttributeTabButtonList.Count; i++) _AutoSelectAttributeTabButtonList[i].Selected = Attribute == $"{i + 1}";
        _RemoveButton.Selected = !_AutoSelectAttributeTabButtonList.Exists(tab => tab.Selected);
    }

    public void OnClickSelectAttributeButton(string attributeId)
    {
        SoundManager.Tap();
        Attribute = attributeId;
        UpdateAutoSelectAttributeTabState();
    }

    public void OnClickRemoveAutoSelectAttributeButton() => OnClickSelectAttributeButton(None);

    public void OnClickCancelAutoSelectPopup()
    {
        SoundManager.Tap();
        Close();
    }

    public void OnClickAutoSelectSendButton()
    {
        if (!ClickManager.Tapped()) return;
        UserPartyUpdateApi.Instance.PostData(ApiCommonDto._partyId, Attribute is "1" or "2" or "3" ? (AutoType)int.Parse(Attribute) : AutoType.SET_AUTO_SCORE);
        Close();
    }
}
