namespace MirelQuorin;

/// <summary>A present in the list, shown as the tag of a parcel.</summary>
public sealed class PresentPanel : Component
{
    public const string Unreceived = "0", Received = "1";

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
        Object.State = info.receive_flag == Received ? "taken" : "";
        _ReceiveButton.Shown = info.receive_flag == Unreceived;
        _alreadyReceivedButton.Shown = info.receive_flag == Received;
    }

    public UserPresentDto.PresentInfo GetData() => _data;

    /// <summary>Plays the animation for a received present.</summary>
    public void PlayReceived() => Object.Play("slip");

    /// <summary>Moves the tag from its former place, given as an offset, to the new one.</summary>
    public void MoveFrom(Vector2 oldOffset)
    {
        var move = Get<Move>()!;
        move.From = oldOffset;
        move.Replay();
    }

    public void OnReceiveButton()
    {
        if (ClickManager.TryTap()) PresentView.Instance.ReceivePresent(_data);
    }
}
