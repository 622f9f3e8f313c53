using System.Runtime.InteropServices;

namespace Engine;

public static class Clipboard
{
    static string own = "";

    /// <summary>What the player copied, here or in another program. Where there is no display the game has one of its own.</summary>
    public static string Text
    {
        get
        {
            var memory = Sdl.GetClipboardText();
            var text = Marshal.PtrToStringUTF8(memory) ?? "";
            Sdl.Free(memory);
            return text == "" ? own : text;
        }

        set => own = Sdl.SetClipboardText(value) == 0 ? "" : value;
    }
}
