namespace MirelQuorin;

/// <summary>Shakes the field when a fighter is hit, and the UI as well if the shake is LARGE.</summary>
public sealed class BattleShake : SingletonComponentFast<BattleShake>
{
    public enum ShakerSize { SMALL = 1, MIDDLE = 2, LARGE = 3, SPECIAL = 4 }

    SceneObject _BattleView;
    SceneObject? _BattleUIView;

    /// <param name="time">Ignored: all shakes have the same length.</param>
    public void Play(int size, float time)
    {
        var limit = (ShakerSize)size switch
        {
            ShakerSize.SMALL => new(10, 15),
            ShakerSize.MIDDLE => new(30, 50),
            ShakerSize.LARGE => new(45, 100),
            _ => default(Vector2),
        };
        StartShake(_BattleView, limit);
        if (size == (int)ShakerSize.LARGE) StartShake(_BattleUIView, limit);
    }

    static void StartShake(SceneObject? thing, Vector2 limit)
    {
        if (thing?.Get<Shake>() is not { } shake) return;
        shake.Limit = limit;
        shake.ReplayNow();
    }

    public void Stop()
    {
        _BattleView.Get<Shake>()?.Finish();
        _BattleUIView?.Get<Shake>()?.Finish();
    }
}
