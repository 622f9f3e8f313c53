namespace Engine;

/// <summary>Base class of components that exist once: scene managers, views that other code needs, server calls.</summary>
public abstract class SingletonComponentFast<T> : Component where T : SingletonComponentFast<T>
{
    static T? instance;

    /// <summary>The living instance, shown or not. It is never created here: check <see cref="Exists"/> if it may be missing.</summary>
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

    /// <summary>Makes this component the instance, or destroys it if there is one already.</summary>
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

    /// <summary>Clears the static field, which would otherwise keep the whole scene in memory.</summary>
    internal override void Forget()
    {
        if (instance == this) instance = null;
    }
}
