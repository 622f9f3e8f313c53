/*
 * Fills a board from one Style and remembers it, so that a later tap can act on it. In the Style
 * scene the tap makes it the current Style and opens its page; in the quest scene it requests the
 * quest group that belongs to it, and without such a group only the tap sounds.
 */
namespace MirelQuorin;

/// <summary>A hanging board that shows a Style. A tap opens the Style's page, or its quests in the quest scene.</summary>
public sealed class StyleCharaItem : Component
{
    CommonImage _IconEnable, _IconDisable;
    Image _Board;
    Label _NameText, _LevelText;
    StyleEntity.StyleInfo? style;

    public void Init(StyleEntity.StyleInfo styleInfo, bool isOpen)
    {
        style = styleInfo;
        _Board.Picture = StyleColour.PictureOf("idea_board", styleInfo.style_type_id);
        (_IconEnable.Shown, _IconDisable.Shown) = (isOpen, !isOpen);
        // A closed board gets only its pictures; the labels keep what they had.
        if (isOpen) (_NameText.Text, _LevelText.Text) = (styleInfo.style_name, styleInfo.lv);
        (isOpen ? _IconEnable : _IconDisable).SetImage(
            (int)FileType.Unit, styleInfo.style_id, styleInfo.chara_id, FileConstants.FILE_OPTION_XS, true);
    }

    /// <summary>Drops the board from above after a delay.</summary>
    public void DropIn(float delay)
    {
        // Hides the board while it waits for its turn to drop.
        Object.Alpha = 0;
        After(delay, () => Object.Play("drop"));
    }

    public void OnButtonStyle()
    {
        if (style == null) return;
        SoundManager.Tap();
        if (Stage.SceneName == Scenes.Style)
        {
            StyleSceneManager.CurrentStyleInfo = style;
            StyleSceneManager.Instance.OpenStyleDetailView();
        }
        else if (Stage.SceneName == Scenes.Quest
            && ApiCommonDto.userQuestMainInfo?.quest_group_list?.Find(group => group.style_id == style.image_id) is { } group)
        {
            ApiCommonDto._questGroupId = group.quest_group_id;
            UserQuestApi.Instance.PostData($"{(int)QuestType.CHARA}", group.quest_group_id);
        }
    }
}
