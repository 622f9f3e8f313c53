namespace MirelQuorin;

/// <summary>A page for developers only. They open it from the home screen; until then it is a hidden part of its scene.</summary>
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
