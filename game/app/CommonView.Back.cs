namespace MirelQuorin;

// The back button: returns through the views that the player has left.
public sealed partial class CommonView
{
    public void BackScene()
    {
        var views = NextSceneManager._beforeSceneList;
        // The party screen covers all other views, so it closes first.
        if (PartyViewAction()) return;
        if (Stage.Find<IScene>()?.StepBack() == true) return;
        if (views.Count == 0)
        {
            Log.Info("戻り先がないよっ！！ホームに行くぜ");
            GoHome();
            return;
        }
        var view = views[^1];
        var leaves = view.SceneName != Stage.SceneName;
        // The Style scene shows the same Style as before. Only a choice within that scene stays.
        if (leaves || view.Party != null) ApiCommonDto._styleId = view.Style ?? ApiCommonDto._styleId;
        if (leaves)
        {
            Scenes.Of(view.SceneName).SelectView?.Invoke(view.ViewType);
            NextSceneManager.Go(view.SceneName, view.Party);
        }
        views.RemoveAt(views.Count - 1);
        // The party screen opens again, and then saves the view below it itself.
        if (view.Party != null && views.Count > 0) views.RemoveAt(views.Count - 1);
        if (leaves) return;
        BackWithin(view);
        if (view.Party != null) ShowParty(view.Party);
    }

    /// <summary>Called when a scene has opened. Reopens the party screen if the player left the scene from there.</summary>
    public static void ReopenParty()
    {
        if (NextSceneManager.PartyToOpen is { } party && Exists) Instance.ShowParty(party);
        NextSceneManager.PartyToOpen = null;
    }

    /// <summary>Opens the party screen with this party: the scene may have selected another one meanwhile.</summary>
    void ShowParty(string party)
    {
        ApiCommonDto._partyId = party;
        ShowParty(PartyViewType.PARTY_LIST);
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
        if (scene.SelectView == null)
        {
            Log.Error("戻り先なくない？");
            return;
        }
        scene.SelectView(view.ViewType);
        MenuSetting();
        Stage.Find<IScene>()!.ViewType();
    }

    static void GoHome()
    {
        ApiCommonDto._homeViewType = HomeViewType.HOME;
        NextSceneManager.Go(Scenes.Home);
    }
}
