namespace MirelQuorin;

/// <summary>Tells the server how a fight ended. What fails can be sent again, or the player goes home.</summary>
public abstract class FightReport<T, TRecord> : Endpoint<T, TRecord>, IFightReport where T : FightReport<T, TRecord> where TRecord : class
{
    protected override int Retries => 1;
    protected override Action? GivesUp => CallbackCancel;
    protected override string Price => "\n\nやめても、戦いの結果は\nつながりしだい届きます。";

    /// <summary>The same report hears the same answer, as often as it takes.</summary>
    protected override string Unshown => Failure;

    /// <summary>The first fight counts with its step of the evening.</summary>
    protected override bool IsReport => !BattleSceneManager.Teaches;

    /// <summary>Names the fight, and says how it went.</summary>
    protected abstract (string, string)[] Words { get; }

    public void Keep()
    {
        if (IsReport) HttpManager.Keep(this, Say(Words));
    }

    public void CallbackCancel()
    {
        SoundManager.Tap();
        // The first evening knows no home yet.
        NextSceneManager.Go(BattleSceneManager.Teaches ? Scenes.Start : Scenes.Home);
    }
}
