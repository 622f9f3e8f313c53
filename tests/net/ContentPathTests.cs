/*
 * Checks how the readable path of a content file, its web address and its place on disk are turned
 * into one another, and that folders leading out of the root give an empty path. Lists saved as
 * local text are covered as well. The tests run inside Offscreen.Do.
 */
namespace MirelQuorin.Tests;

public class ContentPathTests
{
    [Theory]
    [InlineData("31/0A/0A_download.png")]
    [InlineData("40/common_bg.png")]
    [InlineData("22/1/10001000011.bin")]
    public void Download_lands_where_the_screens_look(string plain) => Offscreen.Do(_ =>
    {
        Assert.True(ContentPath.TryParse(plain, out var path));
        Assert.Equal(plain, path.ReadablePath);

        var address = EnvironmentManager.WebGlContentURI(path.FileTypeId, path.Name, path.Extension, path.SubFolder);
        Assert.Equal(plain, ContentPath.ToReadable(address + "?ver=202601010000"));
        // The slashes of the path must be escaped, so that everything after the base address is a
        // single segment.
        Assert.DoesNotContain('/', address[EnvironmentManager.ContentsURI().Length..]);
        var local = EnvironmentManager.AppLocalPath(path.FileTypeId, path.Name, path.Extension, path.SubFolder);
        Assert.Equal(local, EnvironmentManager.UrlToLocalPath(address + "?ver=202601010000"));
        // The local path doesn't depend on what follows the question mark.
        Assert.Equal(local, EnvironmentManager.UrlToLocalPath(address + "?release_id=7"));
    });

    /// <summary>The error message can then show which name the writer left out.</summary>
    [Fact]
    public void An_address_without_a_name_is_read_too() =>
        Assert.Equal("31/02/.aba", ContentPath.ToReadable($"https://content.example/{new ContentPath(31, "02", "", ".aba").Address}?ver="));

    [Fact]
    public void Picture_is_found_once_it_is_kept() => Offscreen.Do(_ =>
    {
        // A picture that no other test downloads.
        string Find(bool forceLocal) => HttpManager.CreateContentsPath(0, 34, "900003", ".png", "1", "_s", forceLocal);

        Assert.StartsWith("https://", Find(false));
        var local = Find(true);
        // Pictures are saved with another extension.
        File.WriteAllText(Path.ChangeExtension(local, ".dat"), "");
        // The answer keeps the .png ending although the file on disk ends in .dat.
        Assert.Equal(local, Find(false));
    });

    [Theory]
    [InlineData("..")]
    [InlineData("1/../../..")]
    [InlineData("/etc")]
    public void Folder_from_outside_stays_inside_the_root(string folder) => Offscreen.Do(_ =>
    {
        // An empty string is the refusal in each of the three ways to a local path: from parts,
        // from a server's file entry and from an escaped address.
        Assert.Equal("", HttpManager.CreateContentsPath(0, 22, "x", ".bin", folder, "", true));
        Assert.Equal("", HttpManager.GetLocalPath(new() { directory = folder + "/", file_name = "x" }));
        var address = EnvironmentManager.ContentsURI() + Uri.EscapeDataString(folder + "/x");
        Assert.Equal("", EnvironmentManager.UrlToLocalPath(address));
    });

    [Fact]
    public void A_list_is_read_back_and_a_blank_one_is_empty() => Offscreen.Do(_ =>
    {
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, ["ミレル", "\""]);
        Assert.Equal(["ミレル", "\""], LocalTextHelper.LoadList<string>(FileConstants.LOCAL_USER_STYLE_LIST));
        LocalTextHelper.SaveList<string>(FileConstants.LOCAL_USER_STYLE_LIST, []);
        // An empty list still writes a file, which holds just a line break and must not be read as
        // one blank entry.
        Assert.Equal(Environment.NewLine, File.ReadAllText(AppAssetsHelper.GetDownloadPath() + "47830695.txt"));
        Assert.Empty(LocalTextHelper.LoadList<string>(FileConstants.LOCAL_USER_STYLE_LIST));
        // Nothing is saved under this name here, so a list without a file must be empty too.
        Assert.Empty(LocalTextHelper.LoadList<string>(FileConstants.LOCAL_USER_CHARA_LIST));
        Assert.Equal("", LocalTextHelper.LoadText(""));
    });
}
