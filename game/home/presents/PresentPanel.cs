namespace MirelQuorin;

/// <summary>A present in the list, shown as the tag of a parcel.</summary>
public sealed class PresentPanel : Component
{
    public const string Waits = "0", Taken = "1";

    CommonImage _presentIcon;
    Label _dateText, _titleText, _itemNameText;
    SceneObject _ReceiveButton, _alreadyReceivedButton;
    UserPresentDto.PresentInfo _data;

    public void Init(UserPresentDto.PresentInfo info)
    {
        _data = info;
        (_titleText.Text, _itemNameText.Text, _dateText.Text) = (info.title, info.item_name, info.regist_date);
        _presentIcon.SetImage(info.reward_type_id, info.reward_id, FileConstants.FILE_OPTION_SS, true);
        _presentIcon.SetName(info.reward_count > 1 ? $"×{info.reward_count:#,0}" : "");
        Object.State = info.receive_flag == Taken ? "taken" : "";
        _ReceiveButton.Shown = info.receive_flag == Waits;
        _alreadyReceivedButton.Shown = info.receive_flag == Taken;
    }

    public UserPresentDto.PresentInfo GetData() => _data;

    /// <summary>Plays the animation for a received present.</summary>
    public void SlipOff() => Object.Play("slip");

    /// <summary>Moves the tag from its former place, given as an offset, to the new one.</summary>
    public void CloseUp(Vector2 from)
    {
        var move = Get<Move>()!;
        move.From = from;
        move.Replay();
    }

    public void OnReceiveButton()
    {
        if (ClickManager.TryTap()) PresentView.Instance.ReceivePresent(_data);
    }
}
