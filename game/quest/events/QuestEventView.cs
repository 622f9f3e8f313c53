/*
 * Lists the quests of an event over that event's own background. Init loads the quests if they are
 * missing and otherwise calls RefreshView. RefreshView and Renew both pass through LoadAssets,
 * which opens the picture archive, draws the background and boss button, and only then runs the
 * step it was given. LoadComplete is that step on a first opening.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>The quests of an event, beside its theatre.</summary>
public sealed class QuestEventView : QuestView<QuestEventView>
{
    const float Entrance = .3f;

    Image _Background, _BossEventButton, _BossButton;
    CommonQuestEventView _CommonQuestEventView;
    SceneObject _RareQuestText;

    /// <summary>The event whose background is shown.</summary>
    string shownGroup = "";

    static UserQuestDto.UserQuestInfo Info => ApiCommonDto.userQuestInfo!;
    static string Group => ApiCommonDto._questGroupId ?? "";

    public override void Init()
    {
        foreach (var part in new[] { _RareQuestText, _BossEventButton.Object.Parent!, _BossButton.Object.Parent! }) part.Hide();
        _CommonQuestEventView.Hide();
        // Reopening the same event keeps its background, while another event starts blank until
        // its own archive has been opened.
        if (Group != shownGroup) _Background.Picture = null;
        ApiCommonDto._questTypeId = (int)QuestType.EVENT;
        if (QuestSceneManager.HasQuests(QuestType.EVENT, Group)) RefreshView();
        else Load!();
    }

    /// <summary>Called when the quests have been loaded.</summary>
    public void RefreshView() => LoadAssets(() => After(Entrance, LoadComplete, Clock.Real));

    /// <summary>
    /// A list that is already on screen only refreshes its contents; LoadComplete would play its
    /// opening again.
    /// </summary>
    public override void Renew() => LoadAssets(_CommonQuestEventView.Shown ? _CommonQuestEventView.Renew : LoadComplete);

    void LoadAssets(Action then)
    {
        QuestSceneManager.Instance.Title = Info.quest_group_name;
        var group = Group;
        Archives.Open(this, EventPicture.Archive(group), archive =>
        {
            // The player may have left or chosen another event before the archive arrives, so the
            // group noted at the start must still be the current one.
            if (group != Group || !Active) return;
            LoadAsset(archive);
            then();
        });
    }

    void LoadAsset(Archive? archive)
    {
        Object.State = archive == null ? "plain" : "";
        EventPicture.Show(_Background, archive, Group + FILE_OPTION_BG);
        shownGroup = Group;
        // Init has hidden the parents of both boss buttons, so with any other flag they stay
        // hidden.
        if (Info.summon_flag == "2")
        {
            var button = Info.event_type_id == (int)QuestEventType.QUEST ? _BossButton : _BossEventButton;
            // One boss quest with a status other than NO_OPEN is enough to show the button.
            button.Object.Parent!.Shown = Info.quest_list.Exists(quest => quest.IsBoss && quest.status != (int)QuestStatus.NO_OPEN);
            EventPicture.Show(button, archive, Group + FILE_OPTION_BTN_BOSS);
        }
    }

    void LoadComplete()
    {
        _CommonQuestEventView.Show();
        _CommonQuestEventView.Init(0);
        // This must follow Init, which on a fresh start marks the groups as shown. Without the
        // switch to quests, OnFinishQuestListOpen would return before listing them.
        _CommonQuestEventView.OpenQuestList();
        if (Info.quest_list.Exists(quest => quest.rare_quest_flag == "1")) After(Entrance, _RareQuestText.Show, Clock.Real);
    }

    public override void RefreshStamina() => _CommonQuestEventView.RefreshStamina();

    public void OnBossButton()
    {
        SoundManager.Tap();
        QuestSceneManager.Instance.OpenView(QuestViewType.EVENT_BOSS);
    }

    public override bool OnButtonBack()
    {
        _CommonQuestEventView.OnButtonBack();
        return true;
    }
}
