using System.Globalization;

namespace MirelQuorin;

/// <summary>Which files the game consists of, as the download scene opens.</summary>
public sealed class UserDownloadContentsApi : SceneEndpoint<UserDownloadContentsApi, UserDownloadDto.DownloadContentsInfo>
{
    protected override string ApiName => ApiConstants.API_DOWNLOAD_CONTENTS;

    /// <summary>Light graphics have files of their own.</summary>
    internal static (string, string)[] Keys => Settings.Player.Get(PrefsConstants.GRAPHIC_SETTING, 1) == 0 ? [(ApiConstants.LIGHT_FLAG, "1")] : [];

    public void PostData()
    {
        ApiCommonDto.contentsEarly = ContentsMaking.Share != null;
        Post(Keys);
    }

    protected override void Answered() => ApiCommonDto.contentsTime = DateTime.Now.ToString("yyyyMMddHHmm", CultureInfo.InvariantCulture);

    protected override void Keep(UserDownloadDto.DownloadContentsInfo record)
    {
        ApiCommonDto.downloadInfo = record;
        ApiCommonDto._styleTypeRate = float.Parse(record.style_type_rate, CultureInfo.InvariantCulture);
        ApiCommonDto._styleRevolutionFlag = record.revolution_flag;
        ApiCommonDto._styleSkillFlag = record.style_skill_flag;
    }
}
