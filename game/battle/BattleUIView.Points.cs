/*
 * Keeps a pool of skill points for each side, with a fractional total and the whole number cut
 * from it. SetPartyMpInfo and SetEnemyMpInfo replace the pools, the timed refill raises both
 * unless the fight is paused, and the Update methods add or subtract points. Changes to the
 * party's pool end in ShowPoints, which redraws the gauge and the members' panels.
 */
namespace MirelQuorin;

// The skill points of both sides. They grow all the time, and every skill is paid with them.
public sealed partial class BattleUIView
{
    const float _mpTimeRecovery = 5;

    Gauge _MpGuage;
    Label _MaxMp, _Mp, _MpTime;
    SceneObject _MpFrame2;

    public BattleEntity.MpInfo _partyMpInfo = new(), _enemyMpInfo = new();

    static BattleEntity.MpInfo CreateHalfFull(string total)
    {
        var most = total.ToInt();
        // A total of 25 starts at 12.5, shown as 12.
        return new() { mpMaxTotal = most, mpFloatTotal = most * .5f, mpIntTotal = (int)(most * .5f) };
    }

    public void SetPartyMpInfo()
    {
        _partyMpInfo = CreateHalfFull(Start.party_info.total_mp);
        _MaxMp.Text = $"/{_partyMpInfo.mpMaxTotal}";
        _MpTime.Text = $"+{_mpTimeRecovery:F1}/s";
        ShowPoints();
    }

    /// <summary>
    /// Waves count from 1, the list from 0. The new pool drops points left from an earlier wave.
    /// </summary>
    public void SetEnemyMpInfo() => _enemyMpInfo = CreateHalfFull(Start.battle_step_list[BattleView.Instance.waveNo - 1].total_mp);

    void Refill()
    {
        if (timePaose) return;
        if (Refill(_partyMpInfo)) ShowPoints();
        Refill(_enemyMpInfo);
    }

    static bool Refill(BattleEntity.MpInfo pool)
    {
        // False tells the caller that nothing changed, so no redraw is needed.
        if (pool.mpMaxTotal == 0 || pool.mpIntTotal == pool.mpMaxTotal) return false;
        pool.mpFloatTotal++;
        pool.mpIntTotal = Math.Min((int)pool.mpFloatTotal, pool.mpMaxTotal);
        return true;
    }

    public void UpdatePartyMp(int updateMp, bool isSubMp)
    {
        if (Change(_partyMpInfo, isSubMp ? -updateMp : updateMp)) ShowPoints();
    }

    public void UpdateEnemyMp(int updateMp, bool isSubMp) => Change(_enemyMpInfo, isSubMp ? -updateMp : updateMp);

    static bool Change(BattleEntity.MpInfo pool, int by)
    {
        if (pool.mpMaxTotal == 0) return false;
        // Taking 8 from 5.5 leaves 0, not -2.5.
        pool.mpFloatTotal = Math.Max(0, pool.mpFloatTotal + by);
        pool.mpIntTotal = (int)pool.mpFloatTotal;
        return true;
    }

    void ShowPoints()
    {
        // Without a maximum the rate is 0, which avoids dividing by zero.
        var rate = _partyMpInfo.mpMaxTotal == 0 ? 0 : Math.Min(1, (float)_partyMpInfo.mpIntTotal / _partyMpInfo.mpMaxTotal);
        _Mp.Text = $"{_partyMpInfo.mpIntTotal}";
        _MpGuage.Fill = rate;
        _MpFrame2.Alpha = rate;
        foreach (var panel in _SkillViewList)
            if (panel) panel!.MpFrame(rate);
    }
}
