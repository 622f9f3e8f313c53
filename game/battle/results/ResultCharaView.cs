/*
 * Steps through the party members whose experience entry names a character. FeedIn and OnClickNext
 * share the charaCount cursor: each call takes the entry at that position and moves on by one.
 * RigSetting then writes the stat gains into the slots of the loaded rig and starts the clip.
 */
namespace MirelQuorin;

/// <summary>Shows the characters who have grown stronger, one after the other.</summary>
public sealed class ResultCharaView : SingletonComponentFast<ResultCharaView>
{
    const int Rows = 3, Digits = 3;
    const float Next = .5f;

    /// <summary>The names of the first ten stats in the rig.</summary>
    static readonly string[] labels =
        ["fon_hp", "fon_atk", "fon_def", "fon_reg", "fon_agi", "fon_avo", "fon_cri_p", "fon_cri", "fon_gd_p", "fon_gd"];

    Figure _CharaRig;
    Label _Name;

    /// <summary>How many have grown, and how many of them have been shown.</summary>
    public int totalCount, charaCount;

    public static bool HasGrown(BattleEntity.ExpInfo gain) => !string.IsNullOrEmpty(gain.chara_info?.chara_id);

    /// <summary>Replaces the page with the troupe, and shows the first character.</summary>
    public void FeedIn()
    {
        BattleSceneManager.Instance.ResultStyleView.Hide();
        OnClickNext();
    }

    public void OnClickNext()
    {
        // Reads the position before the next line raises it. Past the end the result is null, so
        // the method returns without touching name or rig, though the next button is still
        // scheduled.
        var gain = ApiCommonDto.userQuestEndInfo!.party_exp_list.Where(HasGrown).ElementAtOrDefault(charaCount);
        var clip = charaCount++ == 0 ? "statusup_1" : "statusup_2";
        After(Next, BattleSceneManager.Instance.OnResultNextRig);
        if (gain?.chara_info is not { } grown) return;
        _Name.Text = $"{gain.chara_name}が成長しました";
        var archive = ContentPath.Archive(FileType.Unit, grown.chara_id.ToLowerInvariant() + "_statusup", grown.chara_id);
        _CharaRig.Load(archive, grown.chara_id + "_statusup", came =>
        {
            if (came) RigSetting(grown, clip);
        });
    }

    void RigSetting(StyleEntity.CharaInfo grown, string clip)
    {
        var state = _CharaRig.State;
        var row = 0;
        foreach (var (stat, label) in Stat.All.Zip(labels))
        {
            var value = stat.Read(grown);
            // Stats that didn't rise take up no row, so the first three positive ones in the order
            // of Stat.All are shown.
            if (value <= 0 || row == Rows) continue;
            row++;
            state.SetPicture($"plus_{row}", "plus");
            state.SetPicture($"fon_{row}", label);
            state.SetPicture($"dot_{row}", stat.IsWhole ? null : "dot");
            // A text of "1.5" becomes " 15": slot 10 stays empty, slot 1 gets 1 and slot E gets 5,
            // with the dot drawn separately.
            var text = stat.Text(value).Replace(".", "", StringComparison.Ordinal).PadLeft(Digits);
            foreach (var (slot, digit) in new[] { "10", "1", "E" }.Zip(text)) state.SetPicture($"{slot}_{row}", digit == ' ' ? null : $"{digit}");
        }
        // Blanks the rows left over. After one filled row the body runs for rows 2 and 3.
        while (row++ < Rows)
            foreach (var slot in new[] { "plus", "fon", "dot", "10", "1", "E" }) state.SetPicture($"{slot}_{row}", null);
        _CharaRig.Perform(clip);
    }
}
