using Engine;
using MirelQuorin.Backend;

namespace MirelQuorin.Desktop;

/// <summary>The screen that says why the game can't start, with a button to try again.</summary>
public sealed class StartTrouble : Component
{
    public const string Scene = "START_TROUBLE";

    Label _Title, _Advice, _Folder;

    static string title = "", advice = "", place = "";
    static Action again = () => { };

    /// <summary>The free space that a folder needs, in bytes: enough to rewrite an account and its settings.</summary>
    const int RequiredSpace = 1 << 20;

    /// <summary>Returns the error if a folder can't be written to; otherwise null. Writes a real file, because a full disk still accepts empty ones.</summary>
    public static Exception? FindWriteError(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            using var room = new FileStream(Path.Combine(folder, $".room-{Environment.ProcessId}"), FileMode.Create, FileAccess.Write, FileShare.None, 0, FileOptions.DeleteOnClose);
            room.Write(new byte[RequiredSpace]);
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return fault;
        }
    }

    /// <summary>Shows that another game uses the player's folder.</summary>
    public static void ShowFolderInUse(Action again) =>
        Show("もう、開いています", "このセーブデータは、別のウィンドウのゲームが使っています。\nそちらを閉じてから、もう一度どうぞ。", again);

    /// <summary>Shows that the player's folder can't be used, or the content folder if one is given.</summary>
    public static void Show(Exception fault, Action again, string? folder = null)
    {
        Log.Error(fault.Message);
        if (AtomicFile.IsDiskFull(fault)) ShowDiskFull(again, folder);
        else Show(folder == null ? "セーブデータを開けません" : "絵と音楽を置けません", "このフォルダを読み書きできるようにしてから、もう一度どうぞ。", again, folder);
    }

    public static void ShowDiskFull(Action again, string? folder) =>
        Show("空き容量が足りません", "不要なファイルを片づけてから、もう一度どうぞ。\nセーブデータは、そのまま残っています。", again, folder);

    /// <summary>Shows that the port of the game's server can't be used.</summary>
    public static void ShowPortError(PortException fault, Action again)
    {
        Log.Error($"port {fault.Port}: {fault.Message}");
        Show($"ポート{fault.Port}が使えません", fault.IsReserved
            ? "この番号は、管理者だけが使えます。\n「--port」に1024以上の番号をつけて、起動しなおしてください。"
            : "ほかのプログラムが使っています。\nそちらを閉じてから、もう一度どうぞ。", again, "");
    }

    /// <summary>Shows mistakes that make the game's tables unusable. They can be fixed while this screen is open.</summary>
    public static void ShowTableErrors(MasterException fault, Action again)
    {
        foreach (var mistake in fault.Mistakes) Log.Error(mistake);
        Show("ゲームの表に、まちがいがあります", string.Join('\n', fault.Mistakes.Take(4)), again);
    }

    /// <param name="place">The path to show; the player's folder if null.</param>
    static void Show(string title, string advice, Action again, string? place = null)
    {
        (StartTrouble.title, StartTrouble.advice, StartTrouble.again, StartTrouble.place) = (title, advice, again, place ?? PlayerFolder.Path);
        Stage.Load(Scene);
    }

    protected override void OnStart() => (_Title.Text, _Advice.Text, _Folder.Text) = (title, advice, place);

    public void OnAgain() => again();
}
