namespace MirelQuorin;

/// <summary>A page that only developers can open, with a button on the home screen. It is a hidden part of another scene.</summary>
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
