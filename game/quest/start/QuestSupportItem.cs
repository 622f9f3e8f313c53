/*
 * Shows one member on offer and reports a tap to QuestStoryView by user id. The item doesn't mark
 * itself: UpdateSelectSupport decides whether the tap chooses or cancels, then calls OnSelect on
 * each item.
 */
namespace MirelQuorin;

/// <summary>A member whom another player lends.</summary>
public sealed class QuestSupportItem : Component
{
    CommonImage _Icon;
    Label _LvValueText, _BattleValueText, _PlayerName;
    SceneObject _Select, _TagFriend;

    public string UserID { get; private set; } = "";

    public void Init(UserInfoEntity.FriendInfo friend)
    {
        var style = friend.style_info;
        // The picture comes from image_id for CHARA_FF_MONSTER and from style_id otherwise.
        // ShowSupport has the same rule, so change both together.
        var picture = style.chara_id == CommonConstants.CHARA_FF_MONSTER ? style.image_id : style.style_id;
        _Icon.SetImage((int)FileType.Unit, picture, style.chara_id, FileConstants.FILE_OPTION_SS, true);
        _PlayerName.Text = friend.user_name;
        _LvValueText.Text = style.lv;
        _BattleValueText.Text = style.total_score.WithCommasOrDash();
        _TagFriend.Shown = friend.status == (int)FriendStatus.EACH;
        UserID = friend.user_id;
    }

    public void OnButtonSelect()
    {
        SoundManager.Tap();
        QuestStoryView.Instance.UpdateSelectSupport(UserID);
    }

    public void OnSelect(bool active)
    {
        _Select.Shown = active;
        Object.State = active ? "chosen" : "";
    }
}
