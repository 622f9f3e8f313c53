namespace Engine;

/// <summary>A component of which there is one: scene managers, views that others address, calls to the server.</summary>
public abstract class SingletonComponentFast<T> : Component where T : SingletonComponentFast<T>
{
    static T? instance;

    /// <summary>The one living object of its class, hidden or not. Nothing is ever made here: ask <see cref="Exists"/> where it may be missing.</summary>
    public static T Instance
    {
        get
        {
            if (!Exists) Log.Warn($"{typeof(T).Name} is not found");
            return instance!;
        }
    }

    public static bool Exists
    {
        get
        {
            if (instance is { Alive: true }) return true;
            instance = Stage.Find<T>();
            return instance != null;
        }
    }

    /// <summary>The second of its class goes at once.</summary>
    public bool CheckInstance()
    {
        if (instance is { Alive: true } first && first != this)
        {
            Destroy();
            return false;
        }
        instance = (T)this;
        return true;
    }

    internal override bool Enter() => CheckInstance();

    /// <summary>Or a whole scene would be kept in memory by its name.</summary>
    internal override void Forget()
    {
        if (instance == this) instance = null;
    }
}
