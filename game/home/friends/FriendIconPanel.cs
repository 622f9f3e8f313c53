/*
 * Shows one player in the lists of FriendView and among suggestions and search results. Init
 * stores the player and lets the friend status choose the buttons. Deleting, rejecting and
 * withdrawing ask first through the confirm dialog, while accepting and sending post at once and
 * show a notice afterwards.
 */
namespace MirelQuorin;

/// <summary>A row for another player, shown as a postcard.</summary>
public sealed class FriendIconPanel : Component
{
    CommonImage _iconImage;
    Template _rarerityObjectTemplate;
    Label _playerNameText, _rankText, _LoginDateText;
    SceneObject _deleteButton, _ApplyButton, _RejectButton, _sendButton, _cancelButton;
    UserInfoEntity.FriendInfo _info;

    /// <summary>
    /// FriendRecommendAndSearchView compares it to find each row of a player who was just asked.
    /// </summary>
    public string PlayerId => _info.user_id;

    public void Init(UserInfoEntity.FriendInfo info)
    {
        _info = info;
        FriendConfirmPanel.Show(info, _iconImage, _playerNameText, _rankText, _LoginDateText);
        // Makes one copy of the template per rarity level, so rarity 4 gives four. Without
        // style_info there are none.
        _rarerityObjectTemplate.Fill(Enumerable.Range(0, info.style_info?.rarity ?? 0), (Image _, int _) => { });
        var status = (FriendStatus)info.status;
        _sendButton.Shown = status == FriendStatus.NONE;
        _cancelButton.Shown = status == FriendStatus.SEND;
        _ApplyButton.Shown = _RejectButton.Shown = status == FriendStatus.RECEIVE;
        _deleteButton.Shown = status == FriendStatus.EACH;
    }

    public void onDeleteButton()
    {
        if (ClickManager.TryTap()) FriendView.Instance.FriendDeleteConfirm(_info);
    }

    public void onRejectButton()
    {
        if (ClickManager.TryTap()) FriendView.Instance.FriendRejectConfirm(_info);
    }

    public void onCancelButton()
    {
        if (ClickManager.TryTap()) FriendView.Instance.FriendCancelConfirm(_info);
    }

    public void onApplyButton()
    {
        if (!ClickManager.TryTap()) return;
        // Fills the notice while it is hidden. FriendView shows it when the answer arrives.
        FriendView.Instance.FriendApplyConfirm(_info);
        FriendView.Instance.Update(_info, FriendUpdateType.APPLY);
    }

    public void onSendButton()
    {
        if (!ClickManager.TryTap()) return;
        FriendView.Instance.FriendRequestConfirm(_info);
        // Passes the row itself, so that it can be removed once the request is sent.
        FriendView.Instance.Update(_info, FriendUpdateType.REQUEST, Object);
    }

    public void onDetailButton()
    {
        if (ClickManager.TryTap()) FriendView.Instance.OpenDetailPanel(_info);
    }
}
