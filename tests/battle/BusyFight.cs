/*
 * Measures one engine frame just after a skill has struck nine enemies, both with and without the
 * objects that the hit brought in. Prepare plays a real fight on a FightStage up to that moment
 * and keeps the new objects in hitEffects. Both measures then step the same fight and differ only
 * in whether those objects are shown, so Prepare has to come first.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>The most that ever happens at once in a fight: one skill hits nine.</summary>
sealed class BusyFight : Benchmark, IDisposable
{
    const string Quest = "10000102";
    const int Enemies = 9, MaxFrames = 3000;
    /// <summary>
    /// So short a step barely moves the fight: even 1000 frames add up to only 0.1 seconds, so the
    /// scene stays close to the one prepared.
    /// </summary>
    const float FrameSeconds = 1e-4f;

    FightStage stage;
    List<SceneObject> hitEffects = [];

    public override string Name => "a fight of five against nine, all nine struck in this frame";
    public override string Reference => "the same figures without flashes, signs and numbers";
    public override double Limit => 1.5;
    public override int RunsPerSample => 3;

    public override void Prepare()
    {
        _ = BenchWindow.Canvas;
        stage = new();
        var start = stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 40));
        var wave = start.battle_step_list[0];
        // Going through JSON gives each of the nine enemies a record of its own, so that setting
        // pos_no, from 1 to 9, on one leaves the others as they were.
        var enemy = Json.Write(wave.quest_monster_list[0]);
        wave.quest_monster_list = [.. Enumerable.Range(1, Enemies).Select(place =>
        {
            var copy = Json.Read<UserPartyDto.PartyStyleInfo>(enemy)!;
            copy.pos_no = $"{place}";
            return copy;
        })];
        FightStage.Open(start, 1, auto: false);
        Until(() => BattleView.Instance._battleMemberRightList.Count == Enemies
            && BattleView.Instance._battleMemberList.TrueForAll(member => !member.InBattle
                || member.StyleRig.State.Playing(0)?.Clip == CommonConstants.STYLE_ACTION_WAIT));
        while (Pictures.Busy) Pictures.Update();

        // Taken once everybody has come to rest, so that Except leaves only the rigs that appeared
        // since.
        var still = Rigs();
        var us = BattleView.Instance._battleMemberLeftList[0];
        us.skillList =
        [
            new()
            {
                skill_name = "",
                skill_effect_list = [new()
                {
                    effect_type_id = (int)EffectType.FixDamage, effect_param = 1, effect_rate = 100,
                    target_type_id = (int)TargetType.ENEMY, range_type_id = (int)TargetRangeType.COUNT, range_id = Enemies,
                }],
            },
        ];
        us.BattleSkill(0);
        // Each has a fan behind them and a number in front.
        Until(() => (hitEffects = [.. Rigs().Except(still)]).Count >= 2 * Enemies);
        // The word that opens a fight must be gone by then.
        foreach (var opening in hitEffects.Where(sign => sign.Name == "_BattleStart").ToList())
        {
            opening.Hide();
            hitEffects.Remove(opening);
        }
    }

    static List<SceneObject> Rigs() => Stage.Root.FindAll<Rig>(hidden: false).ConvertAll(rig => rig.Object);

    /// <summary>
    /// Looks before each pass, so a state that is already there costs no frame; after 3000 passes
    /// it gives up with an exception.
    /// </summary>
    static void Until(Func<bool> there)
    {
        for (var i = 0; i < MaxFrames; i++)
        {
            if (there()) return;
            FightStage.Pass();
        }
        throw new InvalidOperationException("the fight never came into the state that is measured");
    }

    double Measure(bool busy)
    {
        foreach (var sign in hitEffects) sign.Shown = busy;
        return BenchWindow.MeasureEngine(() => Frame.Step(FrameSeconds, default));
    }

    public override double MeasureOurs() => Measure(true);
    public override double MeasureReference() => Measure(false);

    public void Dispose() => stage.Dispose();
}
