namespace MirelQuorin;

/// <summary>The call that a fight opens with. The files of the fighters and the stage are downloaded before the scene begins.</summary>
public abstract class FightEntry<T> : Endpoint<T, UserQuestDto.UserQuestStartInfo> where T : FightEntry<T>
{
    const float Settling = .2f;

    protected override bool HidesLoading => false;

    /// <summary>The call is open until the fight begins: if it never does, the server gives back what it cost.</summary>
    protected override bool ShowsAtOnce => false;

    protected override string UnshownMessage => Failure;

    protected sealed override void OnAnswer(UserQuestDto.UserQuestStartInfo record)
    {
        ApiCommonDto.userQuestStartInfo = record;
        record.call_number = HttpManager.OpenCallNumber;
        Enter(record);
    }

    /// <summary>Downloads the fighters and the stage first.</summary>
    protected virtual void Enter(UserQuestDto.UserQuestStartInfo record) =>
        ContentsManager.Instance.ContentsDownload(record.contents_list, DownloadComplete, CallbackError);

    void DownloadComplete() => After(Settling, Begin);

    protected static void Begin()
    {
        HttpManager.CloseOpenCall();
        SceneLoadManager.ApiToLoadScene(true);
    }

    protected override void AfterError() => SceneLoadManager.ApiToLoadScene(false);
}
