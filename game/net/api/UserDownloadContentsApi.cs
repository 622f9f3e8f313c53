/*
 * Requests the list of content files and puts it in ApiCommonDto, along with the style values that
 * come with it and the time of the call.
 */
using System.Globalization;

namespace MirelQuorin;

/// <summary>Requests the list of all content files. The download scene opens with it.</summary>
public sealed class UserDownloadContentsApi : SceneEndpoint<UserDownloadContentsApi, UserDownloadDto.DownloadContentsInfo>
{
    protected override string ApiName => ApiConstants.API_DOWNLOAD_CONTENTS;

    /// <summary>With light graphics the game uses other files.</summary>
    internal static (string, string)[] Keys => Settings.Player.Get(PrefsConstants.GRAPHIC_SETTING, 1) == 0 ? [(ApiConstants.LIGHT_FLAG, "1")] : [];

    public void PostData()
    {
        // Taken before the request is sent, so it tells whether Progress was set at that moment.
        ApiCommonDto.contentsEarly = ContentGeneration.Progress != null;
        Post(Keys);
    }

    /// <summary>
    /// Local time to the minute on a 24-hour clock, so 9:05 in the evening ends in 2105.
    /// </summary>
    protected override void OnFinished() => ApiCommonDto.contentsTime = DateTime.Now.ToString("yyyyMMddHHmm", CultureInfo.InvariantCulture);

    protected override void Store(UserDownloadDto.DownloadContentsInfo record)
    {
        ApiCommonDto.downloadInfo = record;
        // The rate arrives as text with a decimal point. The invariant culture reads "1.5" as 1.5
        // even where the system uses a comma.
        ApiCommonDto._styleTypeRate = float.Parse(record.style_type_rate, CultureInfo.InvariantCulture);
        ApiCommonDto._styleRevolutionFlag = record.revolution_flag;
        ApiCommonDto._styleSkillFlag = record.style_skill_flag;
    }
}
