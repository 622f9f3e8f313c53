namespace MirelQuorin;

/// <summary>The title of a chapter on the map.</summary>
public sealed class QuestMapItem : Component
{
    SceneObject _OpenTitle, _CloseTitle, _CloseDesc;
    Label _QuestNameText, _CloseNameText;

    /// <param name="nextOpen">Whether it is the first chapter that is still closed.</param>
    public void Init(UserQuestDto.QuestGroupInfo group, bool nextOpen)
    {
        var open = group.open_flag == "1";
        (_OpenTitle.Shown, _CloseTitle.Shown) = (open, !open);
        _CloseDesc.Shown = !open && nextOpen && group.mode_id == (int)QuestMode.HARD;
        // Puts the act on a line of its own, above the name.
        _QuestNameText.Text = _CloseNameText.Text = group.quest_group_name.Replace('　', '\n');
        _CloseDesc.Get<Label>()!.Text = group.header_text is { Length: > 0 } text ? text : $"ノーマルの{group.open_name}をクリアで開放";
    }
}
