namespace MirelQuorin;

/// <summary>Counts how stamina recovers over time, point by point.</summary>
public sealed record StaminaClock
{
    /// <summary>Seconds per point, calculated from the server's times. For the last point only the remaining time is known, which is enough.</summary>
    readonly int CYCLE_TIME;
    readonly int _staminaMax;

    /// <summary>The seconds until the next point, and until stamina is full.</summary>
    int _staminaTime, _staminaFullTime;

    public StaminaClock(UserInfoEntity.UserInfo player)
    {
        (Points, _staminaMax) = (player.stamina, player.stamina_max);
        (_staminaTime, _staminaFullTime) = (Math.Max(0, player.stamina_time), Math.Max(0, player.stamina_full_time));
        var further = _staminaMax - Points - 1;
        CYCLE_TIME = Math.Max(1, further > 0 ? (_staminaFullTime - _staminaTime) / further : _staminaFullTime);
    }

    /// <summary>Writes the current values into the record.</summary>
    public void WriteTo(UserInfoEntity.UserInfo player) =>
        (player.stamina, player.stamina_time, player.stamina_full_time) = (Points, _staminaTime, _staminaFullTime);

    public int Points { get; private set; }
    public bool IsFull => Points >= _staminaMax;

    /// <summary>Whether no more points will be added, or it isn't known when.</summary>
    public bool IsStopped => IsFull || _staminaFullTime == 0;

    public float Fill => GaugeHelper.GaugeSize(1, Math.Min(Points, _staminaMax), _staminaMax);
    public string PointsText => $"{Points:#,0}";
    public string MaxText => $"/{_staminaMax:#,0}";
    public string TimeText => IsFull || _staminaTime < 1 ? "-- : --" : $"{_staminaTime / 60:D2}:{_staminaTime % 60:D2}";

    /// <summary>Counts one second. Returns true if it has added a point.</summary>
    public bool Tick()
    {
        if (IsStopped) return false;
        _staminaTime--;
        _staminaFullTime--;
        if (_staminaTime >= 1) return false;
        Points++;
        if (!IsFull) _staminaTime = CYCLE_TIME;
        return true;
    }
}
