/*
 * Draws one stage from its quest data and passes a tap on to QuestStoryView. Init has to run
 * first: it stores the quest id that a tap writes to ApiCommonDto._questId, and shows or hides the
 * boss place on which CharaPosition depends. The view then moves the ring by calling
 * SetSelectActive on its stages.
 */
namespace MirelQuorin;

/// <summary>One stage on the road of a chapter.</summary>
public sealed class QuestStoryItem : Component
{
    Label _StageNo;
    CommonImage _StageImage;
    SceneObject _Lock, _New, _RankPanel, _EffectSircle, _BossPlace;
    List<SceneObject> _RankStarList = [];
    Figure _BossRig;
    string _QuestId = "";

    /// <summary>The player's Mirel keeps this distance from a boss.</summary>
    static readonly Vector2 facingBoss = new(-42, -8);
    QuestStatus _QuestStatus;

    /// <summary>Where the player's Mirel stands, from the middle of the stage.</summary>
    public Vector2 CharaPosition => _BossPlace.Shown ? facingBoss : default;

    public void Init(UserQuestDto.QuestInfo quest, bool isEndPoint)
    {
        (_QuestId, _QuestStatus) = (quest.quest_id, (QuestStatus)quest.status);
        _StageNo.Text = quest.quest_no;
        _StageImage.SetImage((int)FileType.QuestEvent, ApiCommonDto._questGroupId ?? "", $"{ApiCommonDto._questTypeId}", quest.stage_file_option, true);
        _Lock.Shown = _QuestStatus == QuestStatus.NO_OPEN;
        _New.Shown = _QuestStatus == QuestStatus.NEW;
        _RankPanel.Shown = quest.story_flag != "1";
        // With a count of 2, the stars 0 and 1 are shown. A count above the number of stars shows
        // them all.
        for (var i = 0; i < _RankStarList.Count; i++) _RankStarList[i].Shown = i < quest.quest_mission_count;
        Object.State = isEndPoint ? "end" : "";
        _EffectSircle.Hide();
        _BossRig.Hide();
        _BossPlace.Hide();
        if (quest.boss_monster_id is not (null or "" or "0") && quest.monster_info is { } boss)
        {
            _BossPlace.Show();
            QuestSceneManager.LoadRig(_BossRig, quest.boss_monster_id, boss.chara_id, false);
        }
    }

    public void OnButtonSubmit()
    {
        // A second tap on the chosen stage does nothing. For another one the id is stored before
        // SetStage, which fills the details from the current quest.
        if (ApiCommonDto._questId == _QuestId) return;
        SoundManager.Tap();
        ApiCommonDto._questId = _QuestId;
        QuestStoryView.Instance.SetStage(this);
    }

    public void SetSelectActive(bool isActive, bool imadeiate)
    {
        // At once, the ring is simply shown or hidden. Otherwise "off" is played only on a visible
        // ring, so SetStage can call this for all stages without starting anything on those that
        // had none.
        if (imadeiate)
        {
            _EffectSircle.Finish("on");
            _EffectSircle.Shown = isActive;
        }
        else if (isActive)
        {
            _EffectSircle.Show();
            _EffectSircle.Play("on");
        }
        else if (_EffectSircle.Shown) _EffectSircle.Play("off");
    }
}
