namespace MirelQuorin;

/// <summary>A fight, from the first word to the last bow. What follows a victory stands in BattleSceneManager.Results.cs.</summary>
public sealed partial class BattleSceneManager : SceneManager<BattleSceneManager>
{
    const float Gathering = 1.5f;

    SceneObject _BattleView, _BattleUIView;
    Template _RankupBattleView;

    /// <summary>The fight's clock when it ended, in seconds.</summary>
    public int finishTime;
    public bool battleAuto;
    public float battleSpeed = 2;

    /// <summary>A fight runs as fast as the player wants, and stands still with the game.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        Stage.Clock = Clock.Game;
    }

    protected override void Begin()
    {
        Stage.StaysLit = true;
        SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_STYLE_EQ);
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_BATTLE_CLEAR);
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BATTLE);
        ContentsSaveManager.CleanCache();
        BattleView.Instance.Paint();
        if (Teaches) _TutorialView.Show();
        After(Gathering, () =>
        {
            finishTime = 0;
            BattleView.Instance.BattleSettings();
        });
    }

    /// <summary>A fight for the next rank has an opening of its own.</summary>
    public void OpenForRank() => _RankupBattleView.Copy<RankupBattleView>().Init();

    /// <summary>The fight is over for good.</summary>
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

    /// <summary>Between troupes one fight may lead into the next, and its curtain sounds like a fight.</summary>
    public static void DeleteVoices()
    {
        var fight = ApiCommonDto.userQuestStartInfo!;
        foreach (var member in fight.battle_step_list.SelectMany(wave => wave.quest_monster_list).Concat(fight.party_info.party_style_list))
            if (member.chara_id != CommonConstants.CHARA_FF_MONSTER)
                SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_UNIT_BATTLE + member.image_id);
    }

    public void BackToScene()
    {
        if (Teaches)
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
