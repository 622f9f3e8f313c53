namespace MirelQuorin;

/// <summary>Tells the server how a fight ended. If that fails, the player can send it again or go home.</summary>
public abstract class FightReport<T, TRecord> : Endpoint<T, TRecord>, IFightReport where T : FightReport<T, TRecord> where TRecord : class
{
    protected override int Retries => 1;
    protected override Action? GiveUpAction => CallbackCancel;
    protected override string GiveUpNote => "\n\nやめても、戦いの結果は\nつながりしだい届きます。";

    /// <summary>The report can be repeated: the server sends the same answer again.</summary>
    protected override string UnshownMessage => Failure;

    /// <summary>False in the tutorial, where an interrupted fight is repeated instead of being reported later.</summary>
    protected override bool IsReport => !BattleSceneManager.IsTutorial;

    /// <summary>The victory scene comes first. If the game is closed before the last page, the next start tells what the fight has brought.</summary>
    protected override bool ShowsAtOnce => false;

    /// <summary>The values that describe the opponent and the result.</summary>
    protected abstract (string, string)[] ResultValues { get; }

    /// <summary>Also contains the number of the fight: the player may fight the same enemies again before the report arrives.</summary>
    (string, string)[] ReportValues => ApiCommonDto.userQuestStartInfo is { call_number: not "" } fight
        ? [.. ResultValues, (ApiConstants.FIGHT_NUMBER, fight.call_number)] : ResultValues;

    protected void Send() => Post(ReportValues);

    public void Save()
    {
        if (IsReport) HttpManager.SaveReport(this, BuildValues(ReportValues));
    }

    public void CallbackCancel()
    {
        SoundManager.Tap();
        // During the tutorial the player can't go home yet.
        NextSceneManager.Go(BattleSceneManager.IsTutorial ? Scenes.Start : Scenes.Home);
    }
}
