/*
 * Builds the field at the start of a fight and again for each later wave, then hands over to the
 * turn loop. BattleSettings fills the lists of fighters and the first round of turns;
 * BattleMemberInTriger brings everybody in, a banner plays, and BattleStart leads to the first
 * BattleAction. After a cleared wave, WaveAction leads to NextBattleSettings, which replaces the
 * enemies but keeps the party. Both ways rely on waveNo, which counts from 1, and on
 * _battleMemberList, which PlaceEnemies starts anew, so the party must be added after that call.
 */
using System.Collections;
using System.Globalization;

namespace MirelQuorin;

// The beginning of the fight and of each wave.
public sealed partial class BattleView
{
    const float ShortPause = .5f, EnemiesIn = 1.2f;
    /// <summary>
    /// The highest pos_no at which a wave may still be spread out: enemies at 1, 4 and 6 are,
    /// enemies at 2 and 7 are not.
    /// </summary>
    const int TwoLines = 6;
    /// <summary>
    /// The gap shrinks below 240 only from five enemies on: four could have 730 / 3 = 243, five get
    /// 730 / 4 = 182.5.
    /// </summary>
    const float MaxEnemyGap = 240, MaxRowWidth = 730, MaxEnemyX = 850;

    /// <summary>Loads the background early, so that it is there when the curtain rises.</summary>
    public void LoadBackground()
    {
        var place = ContentPath.Picture(FileType.QuestEvent,
            $"{Start.battle_info.bg_image_id}_{FileConstants.FILE_OPTION_BATTLE_BG}", Start.battle_info.bg_image_folder);
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, place.Find(), _Background.Object, true, null);
    }

    public void BattleSettings()
    {
        waveNo = 1;
        battleLog = new() { battle_step = 1 };
        setGraphic = Settings.Player.Get(PrefsConstants.GRAPHIC_SETTING, 1);
        cutinFlag = Settings.Player.Get(PrefsConstants.GRAPHIC_CUTIN, 1);
        // Load the music and voices of all waves now, so that nothing has to be loaded during the fight.
        foreach (var wave in Start.battle_step_list)
        {
            SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_BATTLE + wave.bgm_no);
            foreach (var enemy in wave.quest_monster_list) RegisterVoice(enemy);
        }
        if (ApiCommonDto._questSkipCount < 1) PlayMusic();
        else Run(SoundManager.Instance.BGMRegistToPlay(SoundConstants.CUESHEET_BGM_BATTLE_CLEAR, SoundConstants.BGM_BATTLE_CLEAR));

        Hud.InitSettings();
        Hud.SetQuestTitle();
        Hud.SetWaveNo();
        Hud.SetPartyMpInfo();
        PlaceEnemies();
        Hud.SetEnemyMpInfo();
        PlaceParty();
        if (BattleSceneManager.IsTutorial) Scene.CoverSkills();
        (_partyTotalAgi, _enemyTotalAgi) = (Start.party_info.total_agi, Start.battle_step_list[0].total_agi);
        // Needs the fighters and both agility totals from above. With totals of 3000 and 2000, a
        // fighter with agility 1000 among five acts 5 times, at intervals of 100.
        CreateActionOrder();

        // A skipped fight leaves here, with the field built and the HP totals in the log, but
        // without entrance, banner or a single step.
        if (ApiCommonDto._questSkipCount > 0)
        {
            Scene.BattleSkipResult();
            return;
        }
        // This way out doesn't call BattleMemberInTriger, so the fighters don't enter until
        // something else calls it.
        if (Type == BattleType.BATTLE_RANKUP)
        {
            Scene.OpenForRank();
            return;
        }
        CommonLoading.Instance._isRankingBattle = false;
        CommonLoading.Instance.BlackoutToScreenManial();
        BattleMemberInTriger();
    }

    /// <summary>
    /// The sheet is named after the image_id, which is also how WaveCleared finds the victory voice
    /// of the last party member to act.
    /// </summary>
    static void RegisterVoice(UserPartyDto.PartyStyleInfo member)
    {
        if (member.chara_id != CommonConstants.CHARA_FF_MONSTER)
            SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_UNIT_BATTLE + member.image_id);
    }

    void PlayMusic() => Run(SoundManager.Instance.BGMRegistToPlay(
        SoundConstants.CUESHEET_BGM_BATTLE + Start.battle_step_list[waveNo - 1].bgm_no, SoundConstants.BGM_IN_BATTLE));

    /// <summary>Places the enemies of this wave. Those that were defeated in an earlier attempt have no HP, and are left out.</summary>
    void PlaceEnemies()
    {
        (_battleMemberList, _battleMemberRightList, formationEffectRightList) = ([], [], []);
        Hud.HideBossGauge();
        var enemies = Start.battle_step_list[waveNo - 1].quest_monster_list;
        var spread = enemies.Count > 1 && !enemies.Exists(enemy => enemy.pos_no.ToInt() > TwoLines);
        var withBoss = enemies.Exists(enemy => enemy.boss_flag == "1");
        foreach (var enemy in enemies)
        {
            // Added before the HP check, so enemies that are left out still count in this list.
            formationEffectRightList.Add(enemy);
            if (Start.monster_list.Find(monster => monster.style_id == enemy.style_id && monster.hp_now != 0) is not { } unit) continue;
            var fighter = _PositionRightList[enemy.pos_no.ToInt()]!;
            fighter.Show();
            (fighter.IsBoss, fighter.IsFriend, fighter.InBattle, fighter.PosId) = (enemy.boss_flag == "1", false, true, enemy.pos_id);
            if (fighter.IsBoss) Hud.SetBossGauge(unit.chara_id, unit.image_id, unit.style_name);
            fighter.Spread(spread, withBoss);
            fighter.Init(unit, Size(enemy), null);
            _battleMemberRightList.Add(fighter);
            // Adds up over the waves, because battleLog is created only once per fight.
            battleLog.total_enemy_hp += unit.hp;
        }
        if (spread && !withBoss) MoveEnemiesApart();
        // Unused places are only hidden, because a later wave may need them. The list can have
        // gaps, which are skipped.
        foreach (var empty in _PositionRightList)
            if (empty && !_battleMemberRightList.Contains(empty!)) empty!.Hide();
        _battleMemberList.AddRange(_battleMemberRightList);
    }

    /// <summary>Moves the enemies apart, so that none covers the gauge of another while there is free space.</summary>
    void MoveEnemiesApart()
    {
        // Enemies at 400, 500 and 600 get a gap of 240 and go to 400, 640 and 880. Their average
        // has risen from 500 to 640, so all go back by 140 and end at 260, 500 and 740.
        var row = _battleMemberRightList.OrderBy(enemy => enemy.EntryMove.To.X).ToList();
        // Defeated enemies were left out, so the row can be shorter than the wave's list. Average
        // would throw on an empty one.
        if (row.Count < 2) return;
        var places = row.ConvertAll(enemy => enemy.EntryMove.To.X);
        var (middle, room) = (places.Average(), Math.Min(MaxEnemyGap, MaxRowWidth / (row.Count - 1)));
        for (var i = 1; i < places.Count; i++) places[i] = Math.Max(places[i], places[i - 1] + room);
        // Keeps the row centred where it was, unless its last enemy would then stand beyond 850;
        // in that case the whole row goes further left.
        var back = Math.Max(places.Average() - middle, places[^1] - MaxEnemyX);
        foreach (var (enemy, place) in row.Zip(places)) enemy.StepAside(place - back - enemy.EntryMove.To.X);
    }

    /// <summary>
    /// The invariant culture reads "1.5" the same on devices whose language uses a decimal comma.
    /// Text that isn't a number throws.
    /// </summary>
    static float Size(UserPartyDto.PartyStyleInfo member) => float.Parse(member.size, CultureInfo.InvariantCulture);

    void PlaceParty()
    {
        (_battleMemberLeftList, formationEffectLeftList) = ([], []);
        foreach (var member in Start.party_info.party_style_list)
        {
            if (member.style_id == "0") continue;
            RegisterVoice(member);
            formationEffectLeftList.Add(member);
            // The user is compared too, because a friend's member may have the same style as one
            // of the player's own.
            var unit = Start.battle_style_list.Find(style => style.user_id == member.user_id && style.style_id == member.style_id && style.hp_now != 0);
            if (unit == null) continue;
            var fighter = _PositionLeftList[member.pos_no.ToInt()]!;
            fighter.Show();
            // Two different indexes: pos_no chooses the place on the field, pos_id the skill
            // panel.
            fighter.Init(unit, Size(member), Hud.SkillViewList[member.pos_id.ToInt()]);
            fighter.PosId = member.pos_id;
            fighter.IsFriend = unit.user_id != HttpManager._userId;
            // Only a friend on the bench starts outside the fight; the player's own members are in
            // it at any place.
            fighter.InBattle = !fighter.IsFriend || fighter.PosNo != BattleUIView.Bench;
            _battleMemberLeftList.Add(fighter);
            battleLog.total_party_hp += unit.hp;
        }
        // Unlike the enemies' places, these can be destroyed, because NextBattleSettings doesn't
        // place the party again.
        foreach (var empty in _PositionLeftList)
            if (empty && !empty!.SetData) empty.Object.Destroy();
        _battleMemberList.AddRange(_battleMemberLeftList);
    }

    /// <summary>Slides the field in. The fighters enter shortly after.</summary>
    public void BattleMemberInTriger()
    {
        Get<Move>()!.Replay();
        var dark = _FeedIn.Get<Fade>()!;
        // The dark curtain clears at the same time. If the field also faded in, the UI around it would be visible first.
        if (CommonLoading.Instance.IsDarkCurtain) dark.Finish();
        else dark.Play();
        Hud.QuestGroup.Show();
        // Makes the next step trigger the abilities that act at the beginning of a wave.
        _waveAbility = true;
        if (IsDuel) Run(ShowDuelBanner());
        After(ShortPause, () =>
        {
            foreach (var member in _battleMemberList.Where(member => member is { InBattle: true, Hp: > 0 })) member.BattleIn();
        });
    }

    /// <summary>Shows the banner of a duel as soon as the curtain, which would hide it, is open.</summary>
    IEnumerator ShowDuelBanner()
    {
        yield return () => !CommonLoading.Instance._isFeeder;
        _BattleStart.Data = RigModel.Find("battle_ready");
        _BattleStart.Perform("pvp_start").Then(BattleStartComplete);
    }

    /// <summary>Called when the field has slid in: a random member speaks, and the banner of the fight is shown.</summary>
    public void BattlePreStart()
    {
        Dice.Shuffled(_battleMemberLeftList.Where(member => member is { InBattle: true, Hp: > 0 })).FirstOrDefault()?.Speak(SoundConstants.STYLE_BATTLE_START);
        // In a duel, ShowDuelBanner already leads to BattleStartComplete. A second banner would
        // start the fight twice, and BattleTimeFinish could stop only the later of the two clocks.
        if (IsDuel) return;
        _BattleStart.Data = RigModel.Find("battle_start");
        _BattleStart.Perform("start").Then(BattleStartComplete);
    }

    void BattleStartComplete()
    {
        _BattleStart.Hide();
        After(ShortPause, BattleStart);
    }

    public void BattleStart()
    {
        _BattleStart.Hide();
        if (BattleSceneManager.IsTutorial)
        {
            // The fight doesn't start here: the clock and the first step wait for a call of
            // TutorialBattleStart, and the buttons stay disabled.
            Scene.ShowIntro();
            return;
        }
        TutorialBattleStart();
        Hud.SetButtonEnable(true);
    }

    /// <summary>
    /// Normal fights start through this method too. Call it once per fight, because StartBattleTime
    /// creates new timers each time.
    /// </summary>
    public void TutorialBattleStart()
    {
        GameSpeed.Chosen = Scene.battleSpeed;
        Hud.StartBattleTime();
        BattleAction();
    }

    /// <summary>Called when the banner of the next wave is over.</summary>
    void WaveAction()
    {
        _BattleWave.Hide();
        After(ShortPause, NextBattleSettings);
    }

    public void NextBattleSettings()
    {
        // Must come first: the music, the wave label and PlaceEnemies all read waveNo. When it
        // goes from 1 to 2, they use entry 1 of the list.
        battleLog.battle_step = ++waveNo;
        PlayMusic();
        Hud.SetWaveNo();
        PlaceEnemies();
        Hud.SetEnemyMpInfo();
        _battleMemberList.AddRange(_battleMemberLeftList);
        foreach (var member in _battleMemberLeftList.Where(member => member.Hp > 0)) member.SkillBreakWaveReturn();
        _enemyTotalAgi = Start.battle_step_list[waveNo - 1].total_agi;
        // Discards the turns left over from the last wave. Only the enemies' total has changed;
        // the party's stays as it was.
        CreateActionOrder();
        _waveAbility = true;
        After(ShortPause, () =>
        {
            foreach (var enemy in _battleMemberRightList) enemy.BattleInRetry();
            // WaveCleared started no action that would call BattleAction, so the fight would stand
            // still without this call. It waits until the enemies have had time to enter.
            After(EnemiesIn, BattleAction);
        });
    }
}
