namespace MirelQuorin;

/// <summary>Stamina comes back by itself, point by point.</summary>
public sealed record StaminaClock
{
    /// <summary>Seconds in which a point comes back, by the server's rule. Of the last one it tells only the rest, which is enough.</summary>
    readonly int CYCLE_TIME;
    readonly int _staminaMax;

    /// <summary>Seconds until the next point, and until all are there.</summary>
    int _staminaTime, _staminaFullTime;

    public StaminaClock(UserInfoEntity.UserInfo player)
    {
        (Points, _staminaMax) = (player.stamina, player.stamina_max);
        (_staminaTime, _staminaFullTime) = (Math.Max(0, player.stamina_time), Math.Max(0, player.stamina_full_time));
        var further = _staminaMax - Points - 1;
        CYCLE_TIME = Math.Max(1, further > 0 ? (_staminaFullTime - _staminaTime) / further : _staminaFullTime);
    }

    /// <summary>Where the clock stands now.</summary>
    public void Tell(UserInfoEntity.UserInfo player) =>
        (player.stamina, player.stamina_time, player.stamina_full_time) = (Points, _staminaTime, _staminaFullTime);

    public int Points { get; private set; }
    public bool IsFull => Points >= _staminaMax;

    /// <summary>Nothing comes any more, or nobody knows when.</summary>
    public bool IsOver => IsFull || _staminaFullTime == 0;

    public float Fill => GaugeHelper.GaugeSize(1, Math.Min(Points, _staminaMax), _staminaMax);
    public string Count => $"{Points:#,0}";
    public string Most => $"/{_staminaMax:#,0}";
    public string Next => IsFull || _staminaTime < 1 ? "-- : --" : $"{_staminaTime / 60:D2}:{_staminaTime % 60:D2}";

    /// <summary>A second goes by. True: it brought a point.</summary>
    public bool Tick()
    {
        if (IsOver) return false;
        _staminaTime--;
        _staminaFullTime--;
        if (_staminaTime >= 1) return false;
        Points++;
        if (!IsFull) _staminaTime = CYCLE_TIME;
        return true;
    }
}
