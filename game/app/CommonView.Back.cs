namespace MirelQuorin;

// The way back through the views that the player has left.
public sealed partial class CommonView
{
    public void BackScene()
    {
        var views = NextSceneManager._beforeSceneList;
        if (IsPartyOpen)
        {
            // The party lies over them all and goes first. What was noted when it opened is where the player still is.
            if (PartyViewAction() && !IsPartyOpen && views.Count > 0) views.RemoveAt(views.Count - 1);
            return;
        }
        if (Stage.Find<IScene>()?.StepBack() == true) return;
        if (views.Count == 0)
        {
            Log.Info("戻り先がないよっ！！ホームに行くぜ");
            GoHome();
            return;
        }
        var view = views[^1];
        views.RemoveAt(views.Count - 1);
        if (view.Party) ReturnToParty(view);
        else if (view.SceneName != Stage.SceneName) NextSceneManager.Go(view.SceneName);
        else BackWithin(view);
    }

    /// <summary>A member was dressed in another scene: the way back leads to the party, not only to what lies below it.</summary>
    void ReturnToParty(NextSceneManager.ViewInfo view)
    {
        var views = NextSceneManager._beforeSceneList;
        // The party notes it again when it opens.
        if (views.Count > 0) views.RemoveAt(views.Count - 1);
        if (view.SceneName == Stage.SceneName)
        {
            BackWithin(view);
            ShowParty(PartyViewType.PARTY_LIST);
            return;
        }
        NextSceneManager._beforeView = null;
        NextSceneManager.Go(view.SceneName, true);
    }

    /// <summary>A scene has opened. If the player left it from their party, they are there again.</summary>
    public static void Return()
    {
        if (NextSceneManager.OpensParty && Exists) Instance.ShowParty(PartyViewType.PARTY_LIST);
        NextSceneManager.OpensParty = false;
    }

    /// <summary>Returns to another view of this scene.</summary>
    void BackWithin(NextSceneManager.ViewInfo view)
    {
        var scene = Scenes.Of(view.SceneName);
        if (scene.IsOneView)
        {
            GoHome();
            return;
        }
        if (scene.Return == null)
        {
            Log.Error("戻り先なくない？");
            return;
        }
        scene.Return(view.ViewType);
        MenuSetting();
        Stage.Find<IScene>()!.ViewType();
    }

    static void GoHome()
    {
        ApiCommonDto._homeViewType = HomeViewType.HOME;
        NextSceneManager.Go(Scenes.Home);
    }
}
