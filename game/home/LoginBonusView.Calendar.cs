/*
 * Fills the rig of a login bonus calendar and plays the clip of the current day. Open calls one of
 * the InitLoaded methods after it has set _archive, which ShowCalendar relies on. Each passes its
 * background, its rig and, for the weekly and monthly kinds, a function that fills the slots of
 * one day. The clip's events go to NextEvent, and both its "next" event and its end let the player
 * go on.
 */
namespace MirelQuorin;

// Puts the presents of each day into the pictures of a calendar.
public sealed partial class LoginBonusView
{
    public enum LOGIN_BONUS_STATUS_ID
    {
        BONUS_STATUS_GET = 1,
        BONUS_STATUS_RECEIVED = 2,
        BONUS_STATUS_UN_RECEIVE = 3,
    }

    /// <summary>
    /// Counts above this get no pictures at all.
    /// </summary>
    const int LargestCount = 99_999;

    static LOGIN_BONUS_STATUS_ID StatusOf(UserHomeDto.BonusInfo day) => (LOGIN_BONUS_STATUS_ID)day.status;

    /// <summary>
    /// Null if no day has the status BONUS_STATUS_GET; NextEvent then shows no comment.
    /// </summary>
    static UserHomeDto.BonusInfo? Today(UserHomeDto.LoginBonusInfo bonus) =>
        bonus.bonus_list.Find(day => StatusOf(day) == LOGIN_BONUS_STATUS_ID.BONUS_STATUS_GET);

    public void InitLoadedWeekLoginCallBack(UserHomeDto.LoginBonusInfo bonus)
    {
        _weeklyBonusPanel.Show();
        ShowCalendar(bonus, _weeklyBonusBackground, _weeklyBonusRigObject, (rig, number, day) =>
        {
            var reward = day.reward_info.reward_id + FileConstants.FILE_OPTION_S;
            // Today's present goes into one fixed slot, later days into numbered ones with a
            // count. Days already received get no picture.
            if (StatusOf(day) == LOGIN_BONUS_STATUS_ID.BONUS_STATUS_GET) rig.ShowPicture("itemB1", reward);
            else if (StatusOf(day) == LOGIN_BONUS_STATUS_ID.BONUS_STATUS_UN_RECEIVE)
            {
                rig.ShowPicture("bonusitemS" + number, reward);
                PutCount(rig, number, day.reward_info.reward_count);
            }
        });
    }

    public void InitLoadedMonthlyLoginCallBack(UserHomeDto.LoginBonusInfo bonus)
    {
        _monthlyBonusPanel.Show();
        ShowCalendar(bonus, _monthlyBonusBackground, _monthlyBonusRigObject, (rig, number, day) =>
        {
            var reward = day.reward_info.reward_id + FileConstants.FILE_OPTION_S;
            // Each day gets its present and a frame for its rarity, whatever its status; the count
            // is only for days to come.
            rig.ShowPicture("itemS" + number, reward);
            rig.ShowPicture("itemflame" + number, "item_frame_rare" + day.reward_info.rarity);
            if (StatusOf(day) == LOGIN_BONUS_STATUS_ID.BONUS_STATUS_GET)
            {
                rig.ShowPicture("itemB", reward);
                rig.ShowPicture("itemB2", reward);
            }
            else if (StatusOf(day) == LOGIN_BONUS_STATUS_ID.BONUS_STATUS_UN_RECEIVE) PutCount(rig, number, day.reward_info.reward_count);
        });
    }

    /// <summary>Shows a calendar whose pictures already contain the presents.</summary>
    public void InitLoadedOtherLoginCallBack(UserHomeDto.LoginBonusInfo bonus)
    {
        _otherBonusPanel.Show();
        // This rig is copied afresh for each calendar, so nothing set on the last one carries
        // over.
        _otherBonusRigObject?.Object.Destroy();
        _otherBonusRigObject = _otherBonusRigObjectCopyBase.Copy<Rig>();
        ShowCalendar(bonus, _otherBonusBackground, _otherBonusRigObject, null);
    }

    void ShowCalendar(UserHomeDto.LoginBonusInfo bonus, Image background, Rig rig, Action<Rig, int, UserHomeDto.BonusInfo>? fill)
    {
        background.Picture = Pictures.Load(_archive!, ArchiveName(bonus) + FileConstants.FILE_OPTION_BG);
        rig.Data = RigModel.Load(_archive!, ArchiveName(bonus) + FileConstants.FILE_RIG_DATA);
        rig.Initialize();
        // Clips are numbered from 1. FindIndex gives -1 if no day is due, so 0 means none; the
        // third entry gives "day3".
        var today = bonus.bonus_list.FindIndex(day => StatusOf(day) == LOGIN_BONUS_STATUS_ID.BONUS_STATUS_GET) + 1;
        rig.Enabled = rig.Data != null && today > 0;
        // With no clip to wait for, the player may go on at once.
        if (!rig.Enabled)
        {
            EnableNext();
            return;
        }
        for (var i = 0; i < bonus.bonus_list.Count; i++) fill?.Invoke(rig, i + 1, bonus.bonus_list[i]);
        // The handlers are attached before Play, so they are in place for the clip's first event.
        // If "next" and the end both arrive, EnableNext ignores the second while the sign is
        // shown.
        rig.State.Event += NextEvent;
        // The player must be able to go on even if the clip has no "next" event.
        rig.State.Complete += _ => EnableNext();
        rig.State.Play(0, "day" + today);
    }

    static void PutCount(Rig rig, int day, int count)
    {
        foreach (var (power, picture) in CountPictures(count)) rig.ShowPicture($"itemcount{power}_day{day}", "count_no_" + picture);
    }

    /// <summary>
    /// The pictures that write a count, by their power of ten: a multiplication sign, then the digits. Five digits leave no room for the sign.
    /// </summary>
    public static IEnumerable<(int Power, string Picture)> CountPictures(int count)
    {
        // Zero has no leading digit, and a negative count would keep the loop below running
        // forever, since first would stay at 0.
        if (count is <= 0 or > LargestCount) yield break;
        // Becomes the power of the leading digit. For 250 it falls to 100, which yields (1000,
        // "x"), (100, "2"), (10, "5") and (1, "0"). For 12,345 it stays at 10,000 and the sign is
        // left out.
        var first = 10_000;
        while (first > count) first /= 10;
        if (first < 10_000) yield return (first * 10, "x");
        for (var power = first; power > 0; power /= 10) yield return (power, $"{count / power % 10}");
    }
}
