using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Lists the files for the download scene: everything that a player needs outside stories. The client checks them at every start.</summary>
sealed class DownloadContents : Call
{
    /// <summary>Downloaded when they are shown, and not stored.</summary>
    static readonly HashSet<FileType> OnDemand = [FileType.News, FileType.HomeBanner];

    /// <summary>Listed in the answer that opens a story.</summary>
    static readonly HashSet<FileType> OfStories = [FileType.StoryQuest, FileType.StoryUnit, FileType.StoryEvent];

    /// <summary>Only listed during the tutorial: players who have finished it aren't asked to download this large file.</summary>
    const string OpeningFilm = "pv_30s";

    public override string Name => ApiConstants.API_DOWNLOAD_CONTENTS;

    public override object Answer(Account player, Request request)
    {
        var light = request.Flag(ApiConstants.LIGHT_FLAG);
        var files = Context.Contents.List(request.PlayerType, file => (FileType)file.FileTypeId switch
        {
            FileType.UnitLight => light,
            FileType.Animation when file.Name == OpeningFilm => !player.TutorialDone,
            FileType.Sound => !file.Name.StartsWith("CS-SE-Story-"),
            var type => !OnDemand.Contains(type) && !OfStories.Contains(type),
        });
        return new UserDownloadDto.DownloadContentsInfo
        {
            apply_flag = "0",
            style_type_rate = Context.Master.Rules.style_type_rate.ToString(CultureInfo.InvariantCulture),
            revolution_flag = "1",
            style_skill_flag = "0",
            chara_names = Context.Master.Characters.ToDictionary(chara => chara.chara_id, chara => chara.chara_name),
            file_type_list = [.. files.Select(file => file.file_type_id).Distinct()],
            load_count = 8,
            file_size = files.Sum(file => long.Parse(file.file_size)).ToString(),
            contents_count = Text(files.Count),
            contents_list = files,
        };
    }
}
