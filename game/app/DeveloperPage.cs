namespace MirelQuorin;

/// <summary>A page that no player comes to. Developers open it from the home screen; it waits in its scene.</summary>
public abstract class DeveloperPage<T> : SingletonComponentFast<T> where T : DeveloperPage<T>
{
    static bool asked;

    public static void Open(string scene)
    {
        asked = true;
        NextSceneManager.Go(scene);
    }

    protected override void OnCreate()
    {
        if (!asked) return;
        asked = false;
        Frame.Post(Enter);
    }

    protected abstract void Enter();
}
