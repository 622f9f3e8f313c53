/*
 * Keeps one colour choice per party in the player's settings and posts it as a request to fill the
 * party. Open loads the choice of the current party and marks its button. A tap on a colour stores
 * it at once, so cancelling afterwards doesn't undo it. The send button posts the request and
 * closes the panel.
 */
namespace MirelQuorin;

/// <summary>Fills the current party automatically, by a colour that the player chooses.</summary>
public sealed class PartyAutoSelectPanel : Component
{
    const string AnyColour = "9";

    List<Button> _AutoSelectAttributeTabButtonList = [];
    Button _RemoveButton;
    SceneObject? originalParent;

    /// <summary>"1" to "3" for a colour, "9" for any. Saved for each party.</summary>
    string _autoSelectAttributeId = AnyColour;

    static string GetAutoSelectAttributeIdFromPrefs(string partyId) => Settings.Player.Get(PrefsConstants.P_AUTO_SELECT_ATTRIBUTEID + partyId, AnyColour);

    static void SaveAutoSelectAttributeIdToPrefs(string partyId, string attributeId)
    {
        Settings.Player.Set(PrefsConstants.P_AUTO_SELECT_ATTRIBUTEID + partyId, attributeId);
        Settings.Player.Save();
    }

    /// <summary>Opens the panel over header and menus, too.</summary>
    public void Open()
    {
        // Set at the first opening and then kept: a second Open before Close would otherwise take
        // the common view for the original parent, and Close would leave the panel there.
        originalParent ??= Object.Parent;
        Object.MoveTo(CommonView.Instance.Object);
        Show();
        _autoSelectAttributeId = GetAutoSelectAttributeIdFromPrefs(ApiCommonDto._partyId);
        UpdateAutoSelectAttributeTabState();
    }

    void Close()
    {
        Hide();
        Object.MoveTo(originalParent);
    }

    void UpdateAutoSelectAttributeTabState()
    {
        for (var i = 0; i < _AutoSelectAttributeTabButtonList.Count; i++) _AutoSelectAttributeTabButtonList[i].Selected = _autoSelectAttributeId == $"{i + 1}";
        // Selected when no tab matches, which holds for "9" and for any other stored text that
        // isn't a tab's number.
        _RemoveButton.Selected = !_AutoSelectAttributeTabButtonList.Exists(tab => tab.Selected);
    }

    public void OnClickSelectAttributeButton(string attributeId)
    {
        SoundManager.Tap();
        _autoSelectAttributeId = attributeId;
        SaveAutoSelectAttributeIdToPrefs(ApiCommonDto._partyId, attributeId);
        UpdateAutoSelectAttributeTabState();
    }

    public void OnClickRemoveAutoSelectAttributeButton() => OnClickSelectAttributeButton(AnyColour);

    public void OnClickCancelAutoSelectPopup()
    {
        SoundManager.Tap();
        Close();
    }

    public void OnClickAutoSelectSendButton()
    {
        if (!ClickManager.TryTap()) return;
        PartyUpdateAutoSelectApiSend();
        Close();
    }

    public void PartyUpdateAutoSelectApiSend()
    {
        // The pattern lets only "1" to "3" reach int.Parse, so it can't throw: "2" becomes the
        // AutoType with value 2, while "9" gives SET_AUTO_SCORE.
        var type = _autoSelectAttributeId is "1" or "2" or "3" ? (AutoType)int.Parse(_autoSelectAttributeId) : AutoType.SET_AUTO_SCORE;
        UserPartyUpdateApi.Instance.PostData(ApiCommonDto._partyId, type);
    }
}
