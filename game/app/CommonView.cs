namespace MirelQuorin;

/// <summary>The frame round the views of a scene: header, menus, the way back.</summary>
public sealed partial class CommonView : SingletonComponentFast<CommonView>
{
    CommonHeader _HeaderStatus, _HeaderTitle;

    public void SetHeader(UserInfoEntity.UserInfo userInfo)
    {
        foreach (var header in new[] { _HeaderStatus, _HeaderTitle })
            if (header.Shown) header.SetHeader(userInfo);
    }

    public void MenuSetting()
    {
        var home = Stage.SceneName == "SCENE_HOME";
        _HeaderStatus.Shown = home;
        _HeaderTitle.Shown = !home;
        _HeaderTitle.SetTitle(Stage.SceneName switch
        {
            "SCENE_FRIEND" => "フレンド",
            "SCENE_MISSION" => "ミッション",
            "SCENE_STYLE" => "ミレル",
            "SCENE_EQ" => "装備品",
            "SCENE_GACHA" => "召喚",
            "SCENE_PVP" => "ミレルロワイヤル",
            _ => "",
        });
    }

    public void OnHome() => Go("SCENE_HOME");
    public void OnQuest() => Go("SCENE_QUEST");
    public void OnStyleMenu() => Go("SCENE_STYLE");
    public void OnEqMenu() => Go("SCENE_EQ");
    public void OnGacha() => Go("SCENE_GACHA");
    public void OnPvP() => Go("SCENE_PVP");
    public void OnBack() => Go("SCENE_HOME");

    static void Go(string scene)
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Tap();
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(scene);
    }
}
