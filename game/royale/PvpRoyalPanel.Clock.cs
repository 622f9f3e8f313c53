using System.Globalization;

namespace MirelQuorin;

// New challenges come by the server's clock. It was asked once, and runs on here.
public sealed partial class PvpRoyalPanel
{
    Label _ChallengePossibleCountText, _ChallengeRecoverTimeText, _RecoverCountText;
    Row _TicketRow;
    Template _Ticket;
    readonly List<SceneObject> tickets = [];

    const float TicketWidth = 58, TicketGap = 8;

    static readonly TimeSpan Nap = TimeSpan.FromMinutes(1);

    Timer? _battlerecoverObject;

    public bool Ticks => _battlerecoverObject?.Running == true;

    /// <summary>Challenges that can be had now, and how many can gather.</summary>
    public int _battlerecover, _battlerecoverMax;

    /// <summary>Seconds until new ones come.</summary>
    int _battlerecoverTime;

    /// <summary>The server's clock in seconds.</summary>
    long _timeAfterApiConnect;
    DateTime? _onPauseTime;

    /// <summary>When a second was last counted.</summary>
    DateTime counted;

    public static DateTime UnixTimeToDateTime(double unixTime) => DateTime.UnixEpoch.AddSeconds(unixTime);

    /// <summary>Seconds from that time to the next hour at which challenges come.</summary>
    public static int GetNextRecoverTime(long unixTime)
    {
        var now = UnixTimeToDateTime(unixTime);
        return (int)(ChallengeHours.Next(now) - now).TotalSeconds;
    }

    /// <summary>Seconds from one such hour to the next.</summary>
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
        var told = DateTime.TryParse(royale.battle_time, CultureInfo.InvariantCulture, out var now);
        _timeAfterApiConnect = (long)(now - DateTime.UnixEpoch).TotalSeconds;
        _battlerecoverTime = told ? GetNextRecoverTime(_timeAfterApiConnect) : 0;
        ShowCount();
        ShowTime();
        counted = ServerClock.Now;
        if (told && _battlerecover < _battlerecoverMax) _battlerecoverObject = Every(1, Count, Clock.Real);
    }

    /// <summary>A machine that slept didn't tell the game so.</summary>
    void Count()
    {
        var since = ServerClock.Now - counted;
        if (since > Nap) GoOn(since);
        else UpdateBattleRecoverTime();
        counted = ServerClock.Now;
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

    /// <summary>The timers stood still with the game: what they have missed is made up for.</summary>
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
        GoOn(now - since);
        counted = ServerClock.Now;
    }

    /// <summary>Time has gone by unseen. A clock that was set back takes nothing away.</summary>
    public void GoOn(TimeSpan away)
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
        // Whoever has more than can gather keeps them.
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
        // Six lie side by side. More of them are fanned out over the same place.
        _TicketRow.Gap = Math.Min(TicketGap, 5 * (TicketWidth + TicketGap) / (_battlerecoverMax - 1) - TicketWidth);
        _ChallengeRecoverTimeText.Object.State = _battlerecover > 0 ? "" : "none";
    }

    void ShowTime() => _ChallengeRecoverTimeText.Text =
        _battlerecover < _battlerecoverMax && _battlerecoverTime > 0 ? $"{_battlerecoverTime / 60:D2}:{_battlerecoverTime % 60:D2}" : "-- : --";
}
