using Engine;
using MirelQuorin.Backend;

namespace MirelQuorin.Desktop;

/// <summary>Says what stands in the way of playing, until it no longer does.</summary>
public sealed class StartTrouble : Component
{
    public const string Scene = "START_TROUBLE";

    Label _Title, _Advice, _Folder;

    static string title = "", advice = "";
    static Action again = () => { };

    /// <summary>The player's folder is open in another program, which doesn't show itself.</summary>
    public static void TellTaken(Action again) =>
        Tell("もう、開いています", "このセーブデータは、別のウィンドウのゲームが使っています。\nそちらを閉じてから、もう一度どうぞ。", again);

    /// <summary>The player's folder can't be used.</summary>
    public static void Tell(Exception fault, Action again)
    {
        Log.Error(fault.Message);
        if (IsFull(fault)) Tell("空き容量が足りません", "不要なファイルを片づけてから、もう一度どうぞ。\nセーブデータは、そのまま残っています。", again);
        else Tell("セーブデータを開けません", "このフォルダを読み書きできるようにしてから、もう一度どうぞ。", again);
    }

    /// <summary>The game's tables can't be played by. They may be mended while this is read.</summary>
    public static void TellTables(MasterException fault, Action again)
    {
        foreach (var mistake in fault.Mistakes) Log.Error(mistake);
        Tell("ゲームの表に、まちがいがあります", string.Join('\n', fault.Mistakes.Take(4)), again);
    }

    static void Tell(string title, string advice, Action again)
    {
        (StartTrouble.title, StartTrouble.advice, StartTrouble.again) = (title, advice, again);
        Stage.Load(Scene);
    }

    /// <summary>As Linux and macOS number it, and Windows.</summary>
    static bool IsFull(Exception fault) => (fault.HResult & 0xffff) is 28 or 112 or 39;

    protected override void OnStart() => (_Title.Text, _Advice.Text, _Folder.Text) = (title, advice, PlayerFolder.Path);

    public void OnAgain() => again();
}
