using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>A boss of an event: either in a list, or one that the chosen items may summon.</summary>
public sealed class QuestEventBossItem : Component
{
    /// <summary>The opacity of the shadow of a boss who can't come.</summary>
    const float Faint = .2f;

    SceneObject? _ComingSoonPanel;
    Image _MirageImage;
    Label? _MirageCountText, _BossNameText, _BossRateText, _BossLvText, _BalloonRateText;
    Image? _SubmitButton, _BalloonIcon;
    string _QuestId = "", _Stamina = "", _monsterId = "";
    int _HaveCount;

    static UserQuestDto.UserQuestInfo Info => ApiCommonDto.userQuestInfo!;

    /// <summary>Shows a boss in the list.</summary>
    public void Init(UserQuestDto.QuestInfo quest, Archive? archive)
    {
        (_QuestId, _Stamina, _HaveCount) = (quest.quest_id, quest.stamina, 0);
        EventPicture.Show(_MirageImage, archive, quest.quest_id + FILE_OPTION_LIST);
        var open = quest.status != (int)QuestStatus.NO_OPEN;
        _SubmitButton!.Object.Parent!.Shown = open;
        _ComingSoonPanel!.Shown = !open;
        _MirageCountText!.Shown = open && Info.summon_flag == "0";
        if (!open) return;
        if (_MirageCountText.Shown && EventItems.Of(EventUse.BOSS).Find(item => item.item_id == quest.stamina_item_id) is { } price)
            (_MirageCountText.Text, _HaveCount) = ($"×{price.item_count:#,0}", price.item_count);
        EventPicture.Show(_SubmitButton, archive, ApiCommonDto._questGroupId + FILE_OPTION_BTN_BATTLE);
    }

    public void OnButtonSubmit()
    {
        SoundManager.Tap();
        if (Info.summon_flag == "0" && _HaveCount < _Stamina.ToInt())
        {
            CommonLoading.Instance.Notice("イベントアイテムが不足しています。");
            return;
        }
        ApiCommonDto._questId = _QuestId;
        QuestSceneManager.Instance.OpenView(QuestViewType.PARTY_LIST);
    }

    /// <summary>Shows a boss that the chosen items may summon, as a shadow. The picture already contains the name.</summary>
    public void Init(UserQuestDto.QuestEventMonsterInfo monster, string questGroupId, Archive? archive)
    {
        _monsterId = monster.monster_id;
        (_BossNameText!.Text, _BossLvText!.Text) = (archive == null ? monster.monster_name : "", $"{monster.lv}");
        EventPicture.Show(_MirageImage, archive, monster.monster_id + "_shadow");
        ShowRate(0);
        var more = monster.item_rate > 1 && EventPicture.Show(_BalloonIcon!, archive, questGroupId + FILE_OPTION_BALLOON);
        _BalloonIcon!.Shown = more;
        _BalloonRateText!.Text = more ? $"{monster.item_rate}<size='40'><color=#eaeaeaff>倍</color></size>" : "";
    }

    public void UpdateBossAppearRate(List<int> rates, List<string> monsters)
    {
        var index = monsters.IndexOf(_monsterId);
        ShowRate(index < 0 ? 0 : rates[index]);
    }

    /// <summary>Shows how likely the boss is: as a number, which changes at once, and by how dark its shadow is.</summary>
    void ShowRate(int rate)
    {
        _BossRateText!.Text = $"{rate}<size='50'>%</size>";
        _BossRateText.Object.State = rate == 0 ? "never" : "";
        var fade = _MirageImage.Get<Fade>()!;
        (fade.From, fade.To) = (_MirageImage.Object.Alpha, rate == 0 ? Faint : Math.Min(1, .45f + rate / 100f));
        fade.Replay();
    }
}
