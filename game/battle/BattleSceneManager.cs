namespace MirelQuorin;

/// <summary>The scene of a fight. The pages after a victory are in BattleSceneManager.Results.cs, the tutorial in .Tutorial.cs.</summary>
public sealed partial class BattleSceneManager : SceneManager<BattleSceneManager>
{
    const float StartDelay = 1.5f;

    SceneObject _BattleView, _BattleUIView;
    Template _RankupBattleView;

    public Template RankupBattleView => _RankupBattleView;

    /// <summary>How long the fight lasted, in seconds.</summary>
    public int finishTime;
    public bool battleAuto;
    public float battleSpeed = 2;

    /// <summary>Lets the stage follow the game clock, so that the chosen speed and the pause apply to the whole fight.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        Stage.Clock = Clock.Game;
    }

    protected override void Begin()
    {
        Stage.KeepScreenOn = true;
        SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_STYLE_EQ);
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_BATTLE_CLEAR);
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BATTLE);
        ContentsSaveManager.CleanCache();
        BattleView.Instance.LoadBackground();
        if (IsTutorial) _TutorialView.Show();
        After(StartDelay, () =>
        {
            finishTime = 0;
            BattleView.Instance.BattleSettings();
        });
    }

    /// <summary>Plays the opening of a fight for the next rank.</summary>
    public void OpenForRank() => _RankupBattleView.Copy<RankupBattleView>().Init();

    /// <summary>Leaves the scene after the fight.</summary>
    public void Leave()
    {
        DeleteCueSheet();
        BackToScene();
    }

    public void DeleteCueSheet()
    {
        SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_BATTLE);
        DeleteVoices();
    }

    /// <summary>Unloads the voices only. After a duel the next fight may follow at once, and its curtain uses the sounds of CUESHEET_BATTLE.</summary>
    public static void DeleteVoices()
    {
        var fight = ApiCommonDto.userQuestStartInfo!;
        foreach (var member in fight.battle_step_list.SelectMany(wave => wave.quest_monster_list).Concat(fight.party_info.party_style_list))
            if (member.chara_id != CommonConstants.CHARA_FF_MONSTER)
                SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_UNIT_BATTLE + member.image_id);
    }

    public void BackToScene()
    {
        if (IsTutorial)
        {
            NextSceneManager.Go(Scenes.Download);
            return;
        }
        var type = (BattleType)ApiCommonDto.userQuestStartInfo!.battle_type_id;
        if (type == BattleType.BATTLE_QUEST) ApiCommonDto._questViewType = ApiCommonDto._battleToQuestViewType;
        if (type is BattleType.BATTLE_QUEST or BattleType.BATTLE_DUNGEON)
            NextSceneManager.Go(type == BattleType.BATTLE_QUEST ? Scenes.Quest : Scenes.Dungeon);
    }
}
