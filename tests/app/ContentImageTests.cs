/*
 * Checks where pictures come from. Most cases go through Shows, which puts one picture at the
 * expected place, as a plain file or as an archive entry, and waits until a CommonImage displays
 * it; a wrong path therefore ends in a timeout. The last test leaves the file out and lets a local
 * host deliver it.
 */
using Engine;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

public class ContentImageTests
{
    static readonly byte[] picture = File.ReadAllBytes(Path.Combine(Installation.Content, "files/34/1/100001_s.png"));

    /// <summary>
    /// The folder argument counts only for some kinds: skill 7 is found in 32 although 9 is passed.
    /// Style 01000012 takes its _m picture from the archive of 01000010, with the last digit set to
    /// 0. In folder FF the id stays as it is, even _ss lies in the archive, and the archive's name
    /// is in small letters while the entry keeps its capitals.
    /// </summary>
    [Theory]
    [InlineData(FileType.Item, "100001", "1", "_s", "34/1/100001_s.png")]
    [InlineData(FileType.Skill, "7", "9", "_s", "32/7_s.png")]
    // Styles: the smallest pictures are files of their own; the others lie in the archive of the figure, which its variants share.
    [InlineData(FileType.Unit, "01000012", "01", "_ss", "31/01/01000012_ss.png")]
    [InlineData(FileType.Unit, "01000012", "01", "_m", "31/01/01000010_style.aba", "01000010_m")]
    [InlineData(FileType.Unit, "FF000012", "FF", "_ss", "31/FF/ff000012_style.aba", "FF000012_ss")]
    public void Each_kind_has_its_picture(FileType type, string id, string folder, string option, string file, string entry = "") =>
        Shows(file, entry, image => image.SetImage((int)type, id, folder, option, true));

    /// <summary>
    /// No folder is passed here, so it has to follow from type and id: item 400001 lies in 34/4,
    /// but 410001 in 34/8.
    /// </summary>
    [Theory]
    [InlineData(RewardType.ITEM, "400001", "34/4/400001_ss.png")]
    [InlineData(RewardType.ITEM, "410001", "34/8/410001_ss.png")]
    [InlineData(RewardType.EVENT_ITEM, "110101", "34/11/110101_ss.png")]
    [InlineData(RewardType.EQ, "2001", "33/2/2001_ss.png")]
    [InlineData(RewardType.STYLE, "03000020", "31/03/03000020_ss.png")]
    [InlineData(RewardType.FORMATION, "3", "36/3_ss.png")]
    [InlineData(RewardType.SKILL_ORB, "5", "37/5_ss.png")]
    public void Each_reward_has_its_picture(RewardType type, string id, string file) =>
        Shows(file, "", image => image.SetImage((int)type, id, "_ss", true));

    [Fact]
    public void A_missing_background_is_fetched_and_kept() => GameScreens.Play(stage =>
    {
        using var host = new ContentHost(_ => picture);
        Http.Redirect(new Uri(EnvironmentManager.ContentsURI()).Host, host.Port);
        var background = stage.Add("background");
        // The file name is set while the object is hidden, so it is known by the time the object
        // is shown.
        background.Hide();
        background.Add<ContentPicture>().File = "40/common/not_here.png";
        background.Show();
        Assert.True(GameScreens.WaitFor(() => background.Get<Image>()?.Picture is { Width: > 0 }));
        Assert.True(ContentPath.TryParse("40/common/not_here.png", out var content));
        // The picture may be on the screen before it is on the disk, so the file gets a wait of
        // its own.
        Assert.True(GameScreens.WaitFor(() => File.Exists(content.OnThisMachine)));
    });

    /// <summary>Checks a picture while its file is the only one on this machine.</summary>
    static void Shows(string file, string entry, Action<CommonImage> set) => GameScreens.Play(stage =>
    {
        Assert.True(ContentPath.TryParse(file, out var content));
        Directory.CreateDirectory(Path.GetDirectoryName(content.OnThisMachine)!);
        if (entry == "") File.WriteAllBytes(content.OnThisMachine, picture);
        else new ArchiveWriter().Add(entry + ".png", picture).Save(content.OnThisMachine);
        var image = stage.Build<CommonImage>("CommonImage");
        set(image);
        Assert.True(GameScreens.WaitFor(() => image.IsSeen));
        Resources.CacheDelete();
    });
}
