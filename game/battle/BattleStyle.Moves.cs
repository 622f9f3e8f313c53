namespace MirelQuorin;

// Entering and leaving the field, and the pose after a victory.
public sealed partial class BattleStyle
{
    const float ChangeSeconds = 1, WalkSeconds = 1.4f;

    /// <summary>What to call when the running animation ends.</summary>
    readonly List<Action> pendingCallbacks = [];

    /// <summary>
    /// Plays an animation. If it interrupts another one, for example at a second blow, the
    /// callbacks of both are called at its end, so that none is lost.
    /// </summary>
    RigTrack PlayAction(string clip, Action then)
    {
        pendingCallbacks.Add(then);
        return _StyleRig.PerformNow(clip).Then(RunPendingCallbacks);
    }

    void RunPendingCallbacks()
    {
        Action[] due = [.. pendingCallbacks];
        pendingCallbacks.Clear();
        foreach (var next in due) next();
    }

    /// <summary>The way from outside the field to the fighter's place.</summary>
    internal Move EntryMove => Get<Move>()!;
    Fade FigureFade => _StyleRig.Get<Fade>()!;

    Vector2? defaultPlace;

    /// <summary>Sets an enemy's place. If the third line is empty, the others are spread over its space, too, so that they hide each other less.</summary>
    /// <param name="thirdLineIsEmpty">Whether the third line is empty.</param>
    /// <param name="withBoss">Whether one of them is a boss. It needs more room, so the enemies in front of it step aside.</param>
    public void Spread(bool thirdLineIsEmpty, bool withBoss)
    {
        defaultPlace ??= EntryMove.To;
        var (line, lane) = ((PosNo - 1) / 3, 2 - (PosNo - 1) % 3);
        EntryMove.To = defaultPlace.Value + (thirdLineIsEmpty ? new Vector2(130 * line + (withBoss && line == 0 ? 40 : 80) * lane - 20, 0) : default);
    }

    public void StepAside(float distance)
    {
        EntryMove.To += new Vector2(distance, 0);
        _StatusObj.Position += new Vector2(distance, 0);
    }

    /// <summary>Called at the beginning of the fight. Everybody walks in, except enemy monsters: they are in their places already.</summary>
    public void BattleIn()
    {
        if (IsMonsterEnemy) Arrive();
        else WalkIn(BattleInFinish);
    }

    /// <summary>Brings in the enemies of a later wave, or the troupe after the player has paid to continue.</summary>
    public void BattleInRetry()
    {
        Appear();
        if (IsParty) WalkIn(BattleInFinish);
        else
        {
            Arrive();
            FigureFade.Replay();
        }
    }

    void Arrive()
    {
        Object.Position = EntryMove.To;
        _GaugeGroup.Show();
    }

    void WalkIn(Action then)
    {
        _GaugeGroup.Hide();
        EntryMove.Replay();
        Appear();
        PlayAction(CommonConstants.STYLE_ACTION_MOVE, then);
    }

    void BattleInFinish()
    {
        PlayIdle();
        _GaugeGroup.Show();
    }

    /// <summary>Enters from the bench and attacks at once.</summary>
    public void BattleChangeIn()
    {
        InBattle = true;
        EntryMove.Seconds = ChangeSeconds;
        WalkIn(BattleChangeFinish);
    }

    void BattleChangeFinish()
    {
        BattleInFinish();
        _StateEffect.Show();
        EntryMove.Seconds = WalkSeconds;
        BattleAttack();
    }

    /// <summary>Turns round and walks to the bench.</summary>
    public void BattleChangeOut()
    {
        InBattle = false;
        _GaugeGroup.Hide();
        _StateEffect.Hide();
        EntryMove.Seconds = ChangeSeconds;
        EntryMove.Replay();
        _StyleRig.State.Flip = !FacesRight;
        PlayAction(CommonConstants.STYLE_ACTION_MOVE, BattleOutFinish);
    }

    void BattleOutFinish()
    {
        _StyleRig.State.Flip = FacesRight;
        PlayIdle();
        (EntryMove.Seconds, EntryMove.From, EntryMove.To) = (WalkSeconds, EntryMove.To, EntryMove.From);
    }

    public void ActionWin() => _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_VICTORY);
}
