namespace MirelQuorin;

/// <summary>The quests of a group as a plain list of names.</summary>
public sealed class QuestListView : QuestView<QuestListView>
{
    Template _QuestSelectItem;

    public override void Init() =>
        _QuestSelectItem.Fill(ApiCommonDto.userQuestInfo?.quest_list, (QuestSelectItem item, UserQuestDto.QuestInfo quest) => item.Init(quest));
}
