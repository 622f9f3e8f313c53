namespace MirelQuorin;

/// <summary>The call that a fight opens with. Whoever fights in it, and where, is brought before the scene begins.</summary>
public abstract class FightEntry<T> : Endpoint<T, UserQuestDto.UserQuestStartInfo> where T : FightEntry<T>
{
    const float Settling = .2f;

    protected override bool EndsWaiting => false;

    /// <summary>What was paid for a fight that nobody enters is given back.</summary>
    protected override bool ShowsAtOnce => false;

    protected override string Unshown => Failure;

    protected sealed override void Take(UserQuestDto.UserQuestStartInfo record)
    {
        if (!FightSense.Settle(record)) throw new InvalidDataException("nobody can fight here");
        ApiCommonDto.userQuestStartInfo = record;
        record.call_number = HttpManager.OpenNumber;
        Enter(record);
    }

    /// <summary>Whoever fights, and where, is brought first.</summary>
    protected virtual void Enter(UserQuestDto.UserQuestStartInfo record) =>
        ContentsManager.Instance.ContentsDownload(record.contents_list, DownloadComplete, CallbackError);

    void DownloadComplete() => After(Settling, Begin);

    protected static void Begin()
    {
        HttpManager.Over();
        SceneLoadManager.ApiToLoadScene(true);
    }

    protected override void AfterError() => SceneLoadManager.ApiToLoadScene(false);
}
