/*
 * Shows another player's name, level, last login, icon and party in two phases. Init empties the
 * panel and asks the server for the player, then InitDetailApiCallback fills it from
 * ApiCommonDto.userFriendDetail.
 */
namespace MirelQuorin;

/// <summary>The details of another player.</summary>
public sealed class FriendDetailPanel : SingletonComponentFast<FriendDetailPanel>
{
    Label _PlayerNameText, _RankText, _LastLoginText;
    CommonImage _StyleIcon;
    PartyOnBoards _Party;

    public void Init(UserInfoEntity.FriendInfo info)
    {
        // Keeps the previous player's details from showing while the answer is awaited.
        ClearFriendDetail();
        UserFriendDetailApi.Instance.PostData(info.user_id);
    }

    public void ClearFriendDetail()
    {
        (_PlayerNameText.Text, _RankText.Text, _LastLoginText.Text) = ("", "", "");
        _StyleIcon.Hide();
        ResetAllFormationChara();
    }

    public void ResetAllFormationChara() => _Party.ResetAllFormationChara();
    public void SetFormationChara(string posNo, string styleId, string charaId) => _Party.SetFormationChara(posNo, styleId, charaId);

    public void InitDetailApiCallback()
    {
        // Without an answer or its friend_info, the panel stays as it was cleared.
        if (ApiCommonDto.userFriendDetail is not { friend_info: { } friend } detail) return;
        (_PlayerNameText.Text, _RankText.Text, _LastLoginText.Text) = (friend.user_name, friend.player_lv, friend.login_text);
        _StyleIcon.Show();
        _StyleIcon.SetImage((int)FileType.Unit, friend.icon_style_id, friend.icon_chara_id, FileConstants.FILE_OPTION_M, true);
        _Party.Show(detail.party_info);
    }

    /// <summary>
    /// Leaves through the common back button instead of hiding the panel here.
    /// </summary>
    public void onClose() => CommonView.Instance.OnBack();
}
