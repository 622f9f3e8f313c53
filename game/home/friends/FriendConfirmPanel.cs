/*
 * Serves as one dialog for five cases, each with its own title and button. The questions about
 * rejecting, deleting and withdrawing have a confirm button that posts the change through
 * FriendView.Update. The notices about an accepted or sent request have just the centre button,
 * because the row posts those changes itself. FriendView decides when the dialog becomes visible,
 * so it must call one of the Init methods before the player can press anything.
 */
namespace MirelQuorin;

/// <summary>Asks before a friend or a request is removed, and reports that a request was sent or accepted.</summary>
public sealed class FriendConfirmPanel : Component
{
    SceneObject _titleFriendApplyText, _titleFriendRequestText, _titleFriendRejectText, _titleFriendDeleteText, _titleFriendSendCancelText;
    CommonImage _iconImage;
    Label _playerNameText, _rankText, _loginDateText;
    SceneObject _OnRejectOkButton, _OnCancelOkButton, _OnDeleteOkButton, _cancelButton, _okCenterButton;
    /// <summary>
    /// The player whom the confirm buttons act on, replaced by each Init.
    /// </summary>
    UserInfoEntity.FriendInfo _info;

    public void InitFriendApplyConfirm(UserInfoEntity.FriendInfo info) => Init(info, _titleFriendApplyText, _okCenterButton);
    public void InitFriendRequestConfirm(UserInfoEntity.FriendInfo info) => Init(info, _titleFriendRequestText, _okCenterButton);
    public void InitFriendRejectConfirm(UserInfoEntity.FriendInfo info) => Init(info, _titleFriendRejectText, _OnRejectOkButton);
    public void InitFriendDeleteConfirm(UserInfoEntity.FriendInfo info) => Init(info, _titleFriendDeleteText, _OnDeleteOkButton);
    public void InitFriendCancelConfirm(UserInfoEntity.FriendInfo info) => Init(info, _titleFriendSendCancelText, _OnCancelOkButton);

    void Init(UserInfoEntity.FriendInfo info, SceneObject title, SceneObject confirmButton)
    {
        _info = info;
        SceneObject[] titles = [_titleFriendApplyText, _titleFriendRequestText, _titleFriendRejectText, _titleFriendDeleteText, _titleFriendSendCancelText];
        foreach (var one in titles) one.Shown = one == title;
        SceneObject[] buttons = [_OnRejectOkButton, _OnCancelOkButton, _OnDeleteOkButton, _okCenterButton];
        foreach (var one in buttons) one.Shown = one == confirmButton;
        // A notice leaves nothing to cancel, so this button accompanies the questions only.
        _cancelButton.Shown = confirmButton != _okCenterButton;
        Show(info, _iconImage, _playerNameText, _rankText, _loginDateText);
    }

    /// <summary>
    /// Static because the rows in FriendIconPanel fill their own labels and icon with it, too.
    /// </summary>
    internal static void Show(UserInfoEntity.FriendInfo info, CommonImage icon, Label name, Label rank, Label login)
    {
        (name.Text, rank.Text, login.Text) = (info.user_name, info.player_lv, info.login_text);
        // A null, empty or one-character id, such as "0", hides the icon and requests no image.
        icon.Shown = info.icon_style_id is { Length: > 1 };
        if (icon.Shown) icon.SetImage((int)FileType.Unit, info.icon_style_id!, info.icon_chara_id, FileConstants.FILE_OPTION_SS, true);
    }

    public void onRejectButton() => Post(FriendUpdateType.REJECT);
    public void onDeleteButton() => Post(FriendUpdateType.DELETE);
    public void onCancelButton() => Post(FriendUpdateType.CANCEL);

    /// <summary>
    /// Doesn't close the dialog. FriendView hides it when the answer arrives.
    /// </summary>
    void Post(FriendUpdateType type)
    {
        if (ClickManager.TryTap()) FriendView.Instance.Update(_info, type);
    }

    public void onCloseButton()
    {
        SoundManager.Tap();
        Hide();
    }
}
