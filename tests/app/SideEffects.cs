using System.Reflection;
using System.Text.Json;
using Engine;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>What the game does out of sight: the calls to its server, and what it saves.</summary>
static class SideEffects
{
    static readonly FieldInfo sentValues = typeof(HttpManager).GetField("sendValue", BindingFlags.Instance | BindingFlags.NonPublic)!;

    /// <summary>The parameters of the last call, in a new dictionary each time. Without a login a call only opens a popup.</summary>
    public static Dictionary<string, string> LastCall => (Dictionary<string, string>)sentValues.GetValue(HttpManager.Instance)!;

    /// <summary>Closes that popup and the loading screen.</summary>
    public static void CloseLoading()
    {
        SystemPopup.Instance.Hide();
        CommonLoading.Instance.SetLoadingActive(false, true);
    }

    /// <summary>The player's choices: those for the next screen, and those that are saved.</summary>
    public static List<string> ReadChoices()
    {
        Settings.Player.Save();
        using var settings = JsonDocument.Parse(Checksum.RemoveFrom(File.ReadAllBytes(Path.Combine(PlayerFolder.Path, "settings.json"))));
        return
        [
            .. typeof(ApiCommonDto).GetFields().Where(field => field.IsStatic && !field.IsLiteral && !SampleRecords.IsRecord(field.FieldType))
                .Where(field => field.Name is not (nameof(ApiCommonDto.sessionTime) or nameof(ApiCommonDto.contentsTime)))
                .Select(field => $"{field.Name}={field.GetValue(null)}"),
            .. settings.RootElement.EnumerateObject().SelectMany(kind => kind.Value.EnumerateObject())
                .Where(setting => setting.Name != PrefsConstants.OPEN_CALL).Select(setting => $"{setting.Name}={setting.Value}"),
        ];
    }
}
