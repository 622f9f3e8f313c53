/*
 * Turns sheet names and content records into file paths and hands them to CueSheet. While a sheet
 * isn't ready, PlaySound drops its sounds, but PlayBgm keeps music waiting if the sheet is
 * loading. Removing a list of sheets also gives up the voice channels that were tied to them.
 */
namespace MirelQuorin;

// Cue sheets must be registered before use, and removed afterwards.
public sealed partial class SoundManager
{
    /// <summary>The folder of the two cue sheets that can be played before any download.</summary>
    public static string BuiltInFolder { get; set; } = "";

    /// <summary>
    /// False for an unregistered sheet as well as for one that is still loading.
    /// </summary>
    public bool IsReady(string cueSheetName) => CueSheet.Find(cueSheetName) is { Loading: false };
    public bool IsCueSheet(string cueSheetName) => CueSheet.Find(cueSheetName) != null;

    public void RegisterCueSheet(string sheetName)
    {
        // OnCreate registers both of these sheets, so BuiltInFolder must be set before that.
        var isBuiltIn = sheetName is SoundConstants.CUESHEET_BGM or SoundConstants.CUESHEET_SYSTEM;
        CueSheet.Register(sheetName, Place(FileConstants.EXTENTION_ACB), Place(FileConstants.EXTENTION_AWB));

        string Place(string extension) => isBuiltIn ? Path.Combine(BuiltInFolder, FileConstants.ATOM_LOAD_PATH + sheetName + extension)
            : EnvironmentManager.AppLocalPath((int)FileType.Sound, sheetName, extension, $"{(int)EnvironmentManager.PlayerType}");
    }

    public void RegisterCueSheetList(List<ContentsEntity.SoundInfo>? list)
    {
        var root = AppAssetsHelper.GetDownloadPath();
        foreach (var sheet in list ?? [])
            if (ContentPath.IsSafePath(sheet.acb_path) && ContentPath.IsSafePath(sheet.awb_path))
                CueSheet.Register(sheet.sheet_name, root + sheet.acb_path, root + sheet.awb_path);
            else Log.Error($"the sheet {sheet.sheet_name} lies outside the downloads");
    }

    public void RemoveCueSheet(string sheetName) => CueSheet.Remove(sheetName);

    public void RemoveCueSheetList(List<ContentsEntity.SoundInfo>? list)
    {
        foreach (var sheet in list ?? [])
        {
            CueSheet.Remove(sheet.sheet_name);
            // VoiceOf takes an empty CueSheet as a free channel, so another speaker can now get
            // this one.
            foreach (var voice in sourceVoiceList)
                if (voice.CueSheet == sheet.sheet_name) Free(voice);
        }
    }
}
