namespace MirelQuorin;

/// <summary>Shakes the field when somebody is struck, and everything when it is hard.</summary>
public sealed class BattleShake : SingletonComponentFast<BattleShake>
{
    public enum ShakerSize { SMALL = 1, MIDDLE = 2, LARGE = 3, SPECIAL = 4 }

    SceneObject _BattleView;
    SceneObject? _BattleUIView;

    /// <param name="time">The shakes have a length of their own.</param>
    public void Play(int size, float time)
    {
        var limit = (ShakerSize)size switch
        {
            ShakerSize.SMALL => new(10, 15),
            ShakerSize.MIDDLE => new(30, 50),
            ShakerSize.LARGE => new(45, 100),
            _ => default(Vector2),
        };
        Throw(_BattleView, limit);
        if (size == (int)ShakerSize.LARGE) Throw(_BattleUIView, limit);
    }

    static void Throw(SceneObject? thing, Vector2 limit)
    {
        if (thing?.Get<Shake>() is not { } shake) return;
        shake.Limit = limit;
        shake.Strike();
    }

    public void Stop()
    {
        _BattleView.Get<Shake>()?.Finish();
        _BattleUIView?.Get<Shake>()?.Finish();
    }
}
