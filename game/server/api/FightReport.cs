namespace MirelQuorin;

/// <summary>Tells the server how a fight ended. What fails can be sent again, or the player goes home.</summary>
public abstract class FightReport<T, TRecord> : Endpoint<T, TRecord> where T : FightReport<T, TRecord> where TRecord : class
{
    /// <summary>The first evening knows no home yet.</summary>
    protected override Action? GivesUp => BattleSceneManager.Teaches ? null : CallbackCancel;

    public void CallbackCancel()
    {
        SoundManager.Tap();
        NextSceneManager.Go("SCENE_HOME");
    }
}
