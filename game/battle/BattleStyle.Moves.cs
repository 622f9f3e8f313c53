namespace MirelQuorin;

// Coming, going, and the last bow.
public sealed partial class BattleStyle
{
    const float ChangeSeconds = 1, WalkSeconds = 1.4f;

    /// <summary>From off the field to the place.</summary>
    internal Move Way => Get<Move>()!;

    /// <summary>At the beginning of the fight the troupe walks in, and Styles on the other side too. Monsters have been waiting.</summary>
    public void BattleIn()
    {
        if (IsMonsterEnemy) Arrive();
        else WalkIn(Ready);
    }

    /// <summary>Enemies of a later wave appear; the troupe comes back after it went on.</summary>
    public void BattleInRetry()
    {
        _StyleRig.Object.Alpha = 1;
        if (IsParty) WalkIn(Ready);
        else
        {
            Arrive();
            var appears = _StyleRig.Get<Fade>()!;
            appears.Restart();
            appears.Play();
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
        Walk();
        _StyleRig.Object.Alpha = 1;
        _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_MOVE).Then(then);
    }

    void Walk()
    {
        Way.Restart();
        Way.Play();
    }

    void Ready()
    {
        Stand();
        _GaugeGroup.Show();
    }

    /// <summary>Comes from the bench, and strikes at once.</summary>
    public void BattleChangeIn()
    {
        InBattle = true;
        Way.Seconds = ChangeSeconds;
        WalkIn(() =>
        {
            Ready();
            _StateEffect.Show();
            Way.Seconds = WalkSeconds;
            BattleAttack();
        });
    }

    /// <summary>Turns round and goes to the bench.</summary>
    public void BattleChangeOut()
    {
        InBattle = false;
        _GaugeGroup.Hide();
        _StateEffect.Hide();
        Way.Seconds = ChangeSeconds;
        Walk();
        _StyleRig.State.Flip = !Turned;
        _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_MOVE).Then(() =>
        {
            _StyleRig.State.Flip = Turned;
            Stand();
            (Way.Seconds, Way.From, Way.To) = (WalkSeconds, Way.To, Way.From);
        });
    }

    public void ActionWin() => _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_VICTORY);
}
