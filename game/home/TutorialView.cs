namespace MirelQuorin;

/// <summary>The first steps of a new player. None of them is there yet, so they lead straight home.</summary>
public sealed class TutorialView : SingletonComponentFast<TutorialView>
{
    public void TutorialLoad()
    {
        DownloadSceneManager._tutorialLoad = false;
        NextSceneManager.Go("SCENE_HOME");
    }
}
