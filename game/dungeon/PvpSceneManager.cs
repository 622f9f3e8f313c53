namespace MirelQuorin;

/// <summary>Ranked fights against other troupes.</summary>
public sealed class PvpSceneManager : SceneManager<PvpSceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();

    /// <summary>The player has looked at the parties.</summary>
    public void BackFromPartyView() { }

    /// <summary>Other opponents have come.</summary>
    public void CallbackBattlePlayerApi() { }

    /// <summary>The ranking has come.</summary>
    public void UserBattleApiCallBack() { }
}
