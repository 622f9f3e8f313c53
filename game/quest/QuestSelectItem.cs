/*
 * Shows a quest's name and, on a tap, stores its id before opening the party view, which is built
 * during that call.
 */
namespace MirelQuorin;

public sealed class QuestSelectItem : Component
{
    Label _EventNameText;
    string _QuestId = "";

    public void Init(UserQuestDto.QuestInfo quest) => (_QuestId, _EventNameText.Text) = (quest.quest_id, quest.quest_name);

    public void OnButtonSubmit()
    {
        SoundManager.Tap();
        ApiCommonDto._questId = _QuestId;
        QuestSceneManager.Instance.OpenView(QuestViewType.PARTY_LIST);
    }
}
