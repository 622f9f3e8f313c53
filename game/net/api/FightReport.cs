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

    /// <summary>Bows and cheers come first. Whoever closes the game before the last page reads at the next start what there was to win.</summary>
    protected override bool ShowsAtOnce => false;

    /// <summary>Says against whom it was, and how it went.</summary>
    protected abstract (string, string)[] Words { get; }

    /// <summary>Until it arrives, the same enemies may have been met again: it tells which fight it is about.</summary>
    (string, string)[] Report => ApiCommonDto.userQuestStartInfo is { call_number: not "" } fight
        ? [.. Words, (ApiConstants.FIGHT_NUMBER, fight.call_number)] : Words;

    protected void Send() => Post(Report);

    public void Keep()
    {
        if (IsReport) HttpManager.Keep(this, Say(Report));
    }

    public void CallbackCancel()
    {
        SoundManager.Tap();
        // The first evening knows no home yet.
        NextSceneManager.Go(BattleSceneManager.Teaches ? Scenes.Start : Scenes.Home);
    }
}
