namespace MirelQuorin;

// Coming, going, and the last bow.
public sealed partial class BattleStyle
{
    const float ChangeSeconds = 1, WalkSeconds = 1.4f;

    /// <summary>What is to follow the motion that runs now.</summary>
    readonly List<Action> following = [];

    /// <summary>
    /// Plays a motion. One may break off another, as a second blow does: whatever was to follow either of them follows the last, so that
    /// nobody waits in vain.
    /// </summary>
    RigTrack Act(string clip, Action then)
    {
        following.Add(then);
        return _StyleRig.Strike(clip).Then(Follow);
    }

    void Follow()
    {
        Action[] due = [.. following];
        following.Clear();
        foreach (var next in due) next();
    }

    /// <summary>From off the field to the place.</summary>
    internal Move Way => Get<Move>()!;
    Fade Presence => _StyleRig.Get<Fade>()!;

    Vector2? narrow;

    /// <summary>Enemies are broad. Where none stands in the third line, the others spread over its ground, and each is seen whole.</summary>
    /// <param name="withBoss">It needs more room than others: those before it step aside.</param>
    public void Spread(bool now, bool withBoss)
    {
        narrow ??= Way.To;
        var (line, lane) = ((PosNo - 1) / 3, 2 - (PosNo - 1) % 3);
        Way.To = narrow.Value + (now ? new Vector2(130 * line + (withBoss && line == 0 ? 40 : 80) * lane - 20, 0) : default);
    }

    public void StepAside(float way)
    {
        Way.To += new Vector2(way, 0);
        _StatusObj.Position += new Vector2(way, 0);
    }

    /// <summary>At the beginning of the fight the troupe walks in, and Styles on the other side too. Monsters have been waiting.</summary>
    public void BattleIn()
    {
        if (IsMonsterEnemy) Arrive();
        else WalkIn(BattleInFinish);
    }

    /// <summary>Enemies of a later wave appear; the troupe comes back after it went on.</summary>
    public void BattleInRetry()
    {
        Appear();
        if (IsParty) WalkIn(BattleInFinish);
        else
        {
            Arrive();
            Presence.Replay();
        }
    }

    void Arrive()
    {
        Object.Position = Way.To;
        _GaugeGroup.Show();
    }

    void WalkIn(Action then)
    {
        _GaugeGroup.Hide();
        Way.Replay();
        Appear();
        Act(CommonConstants.STYLE_ACTION_MOVE, then);
    }

    void BattleInFinish()
    {
        Stand();
        _GaugeGroup.Show();
    }

    /// <summary>Comes from the bench, and strikes at once.</summary>
    public void BattleChangeIn()
    {
        InBattle = true;
        Way.Seconds = ChangeSeconds;
        WalkIn(BattleChangeFinish);
    }

    void BattleChangeFinish()
    {
        BattleInFinish();
        _StateEffect.Show();
        Way.Seconds = WalkSeconds;
        BattleAttack();
    }

    /// <summary>Turns round and goes to the bench.</summary>
    public void BattleChangeOut()
    {
        InBattle = false;
        _GaugeGroup.Hide();
        _StateEffect.Hide();
        Way.Seconds = ChangeSeconds;
        Way.Replay();
        _StyleRig.State.Flip = !Turned;
        Act(CommonConstants.STYLE_ACTION_MOVE, BattleOutFinish);
    }

    void BattleOutFinish()
    {
        _StyleRig.State.Flip = Turned;
        Stand();
        (Way.Seconds, Way.From, Way.To) = (WalkSeconds, Way.To, Way.From);
    }

    public void ActionWin() => _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_VICTORY);
}
