using System.Runtime.InteropServices;

namespace Engine;

public static class Clipboard
{
    static string own = "";

    /// <summary>The text that the player copied, here or in another program. Without a display the game uses a clipboard of its own.</summary>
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
