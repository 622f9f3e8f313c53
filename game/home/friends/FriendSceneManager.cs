/*
 * Starts the friend scene with its music, menu and list of friends, and hands redrawing and the
 * back step to FriendView.
 */
namespace MirelQuorin;

/// <summary>The scene of the player's friends, in which 迷兎 is the postman.</summary>
public sealed class FriendSceneManager : SceneManager<FriendSceneManager>
{
    protected override void Begin()
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        CommonView.Instance.MenuSetting();
        // Without friend data, no tab is opened.
        if (ApiCommonDto.userFriendInfo != null) FriendView.Instance.Init((int)FriendView.PANEL_FRIEND_STATE_ID.ALL_LIST);
    }

    /// <summary>
    /// Redraws the rows of the current tab without switching it or closing the details.
    /// </summary>
    public override void Renew() => FriendView.Instance.ShowRows();

    public override void ViewType()
    {
        FriendView.Instance.ClearFriendDetailPanel();
        FriendView.Instance.ViewType();
        CommonView.Instance.MenuSetting();
    }
}
