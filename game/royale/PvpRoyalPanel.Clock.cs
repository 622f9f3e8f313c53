using System.Globalization;

namespace MirelQuorin;

// The player gets new challenges at fixed hours of the server's clock. The server sends its time once; from then on it is counted here.
public sealed partial class PvpRoyalPanel
{
    Label _ChallengePossibleCountText, _ChallengeRecoverTimeText, _RecoverCountText;
    Row _TicketRow;
    Template _Ticket;
    readonly List<SceneObject> tickets = [];

    const float TicketWidth = 58, TicketGap = 8;

    static readonly TimeSpan SleepThreshold = TimeSpan.FromMinutes(1);

    Timer? _battlerecoverObject;

    public bool IsCountingDown => _battlerecoverObject?.Running == true;

    /// <summary>The number of challenges that are available, and the highest number to which they are refilled.</summary>
    public int _battlerecover, _battlerecoverMax;

    /// <summary>Seconds until the next refill.</summary>
    int _battlerecoverTime;

    /// <summary>The server's time in seconds.</summary>
    long _timeAfterApiConnect;
    DateTime? _onPauseTime;

    /// <summary>The time of the last count.</summary>
    DateTime lastCountTime;

    public static DateTime UnixTimeToDateTime(double unixTime) => DateTime.UnixEpoch.AddSeconds(unixTime);

    /// <summary>Returns the seconds from a time to the next refill.</summary>
    public static int GetNextRecoverTime(long unixTime)
    {
        var now = UnixTimeToDateTime(unixTime);
        return (int)(ChallengeHours.Next(now) - now).TotalSeconds;
    }

    /// <summary>Returns the seconds between the refills before and after a time.</summary>
    public static int GetNextFullRecoverTime(double unixTime)
    {
        var now = UnixTimeToDateTime(unixTime);
        return (int)(ChallengeHours.Next(now) - ChallengeHours.Last(now)).TotalSeconds;
    }

    public void SetBattlerecoverTime()
    {
        _battlerecoverObject?.Stop();
        if (Royale is not { } royale) return;
        (_battlerecover, _battlerecoverMax) = (royale.battle_count, royale.battle_max_count);
        var isKnown = DateTime.TryParse(royale.battle_time, CultureInfo.InvariantCulture, out var now);
        _timeAfterApiConnect = (long)(now - DateTime.UnixEpoch).TotalSeconds;
        _battlerecoverTime = isKnown ? GetNextRecoverTime(_timeAfterApiConnect) : 0;
        ShowCount();
        ShowTime();
        lastCountTime = ServerClock.Now;
        if (isKnown && _battlerecover < _battlerecoverMax) _battlerecoverObject = Every(1, Count, Clock.Real);
    }

    /// <summary>Called once a second. A longer gap means that the computer was asleep, because the game gets no event for that.</summary>
    void Count()
    {
        var elapsed = ServerClock.Now - lastCountTime;
        if (elapsed > SleepThreshold) AddMissedTime(elapsed);
        else UpdateBattleRecoverTime();
        lastCountTime = ServerClock.Now;
    }

    public void UpdateBattleRecoverTime()
    {
        _battlerecoverTime--;
        _timeAfterApiConnect++;
        var refills = 0;
        if (_battlerecoverTime < 1)
        {
            refills = 1;
            _battlerecoverTime = GetNextFullRecoverTime(_timeAfterApiConnect);
        }
        Refill(refills);
    }

    /// <summary>The timers stop while the game is paused. Adds the time that they have missed.</summary>
    protected override void OnPause(bool paused)
    {
        var now = DateTime.UtcNow;
        if (paused)
        {
            _onPauseTime = now;
            return;
        }
        if (_onPauseTime is not { } since) return;
        _onPauseTime = null;
        AddMissedTime(now - since);
        lastCountTime = ServerClock.Now;
    }

    /// <summary>Adds time that wasn't counted. Negative time, after a clock was set back, is ignored.</summary>
    public void AddMissedTime(TimeSpan away)
    {
        var seconds = Math.Max(0, (long)away.TotalSeconds);
        var refills = 0;
        for (var next = _timeAfterApiConnect + _battlerecoverTime; next <= _timeAfterApiConnect + seconds
            && refills < _battlerecoverMax; next += GetNextFullRecoverTime(next))
            refills++;
        _timeAfterApiConnect += seconds;
        _battlerecoverTime = GetNextRecoverTime(_timeAfterApiConnect);
        Refill(refills);
    }

    void Refill(int times)
    {
        var before = _battlerecover;
        // Challenges above the limit are kept.
        _battlerecover = Math.Max(before, Math.Min(_battlerecoverMax, before + times * (Royale?.battle_recovery_count ?? 0)));
        ShowTime();
        if (_battlerecover == before) return;
        ShowCount();
        if (PvpPartyPanel.Exists) PvpPartyPanel.Instance.UpdateBattleButtonAndCountState();
    }

    void ShowCount()
    {
        _ChallengePossibleCountText.Text = $"{_battlerecover:#,0}<size=34>/{_battlerecoverMax:#,0}</size>";
        while (tickets.Count < _battlerecoverMax) tickets.Add(_Ticket.Copy());
        for (var i = 0; i < tickets.Count; i++)
        {
            tickets[i].Shown = i < _battlerecoverMax;
            tickets[i].State = i < _battlerecover ? "" : "torn";
        }
        // Up to six tickets fit side by side. More of them overlap.
        _TicketRow.Gap = Math.Min(TicketGap, 5 * (TicketWidth + TicketGap) / (_battlerecoverMax - 1) - TicketWidth);
        _ChallengeRecoverTimeText.Object.State = _battlerecover > 0 ? "" : "none";
    }

    void ShowTime() => _ChallengeRecoverTimeText.Text =
        _battlerecover < _battlerecoverMax && _battlerecoverTime > 0 ? $"{_battlerecoverTime / 60:D2}:{_battlerecoverTime % 60:D2}" : "-- : --";
}
