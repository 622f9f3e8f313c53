namespace MirelQuorin;

/// <summary>Tells the server how a fight ended. What fails can be sent again, or the player goes home.</summary>
public abstract class FightReport<T, TRecord> : Endpoint<T, TRecord> where T : FightReport<T, TRecord> where TRecord : class
{
    protected override int Retries => 1;
    protected override Action? GivesUp => CallbackCancel;
    protected override string Price => "\n\nやめると、戦いの結果が\n届かないことがあります。";

    public void CallbackCancel()
    {
        SoundManager.Tap();
        // The first evening knows no home yet.
        NextSceneManager.Go(BattleSceneManager.Teaches ? Scenes.Start : Scenes.Home);
    }
}
