using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// Text input through the system's input method: Japanese is composed first and then arrives as finished text.
/// A text field starts the input method when it gets the focus and stops it afterwards, since an active one would take the game's keys.
/// </summary>
public static unsafe class TextInput
{
    const uint KeyDown = 0x300, Editing = 0x302, Finished = 0x303, EditingLong = 0x305;
    const int TextAt = 12, LongestText = 32, StartAt = 44, LengthAt = 48, KeyAt = 20, ModifiersAt = 24;
    const int LongTextAt = 16, LongStartAt = 24, LongLengthAt = 28;
    const int Scancode = 1 << 30, Shift = 0x0003, Control = 0x00c0, Alt = 0x0300, Command = 0x0c00;
    const int RepeatAt = 13, Return = 13, Escape = 27, Space = 32, KeypadReturn = 88 | Scancode, F11 = 68 | Scancode;

    /// <summary>Raised when the player switches between full screen and window.</summary>
    internal static event Action? FullScreenToggled;

    public static bool Active { get; private set; }

    /// <summary>Raised for finished text, from one letter to a whole phrase. A long phrase arrives in several parts.</summary>
    public static event Action<string>? Typed;

    /// <summary>Raised with the text that is being composed and its selected part (start, length in letters). An empty text ends the composition.</summary>
    public static event Action<string, int, int>? Composing;

    /// <summary>Raised for an editing key; the second value tells whether Shift was held.</summary>
    public static event Action<TextKey, bool>? Pressed;

    static bool listening;

    /// <summary>Starts listening to the keyboard. Must be called when the window exists.</summary>
    internal static void Listen()
    {
        if (listening) return;
        listening = true;
        // Otherwise a text of more than ten kana is composed in several parts, and only the last one would be shown.
        Sdl.SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1");
        Sdl.AddEventWatch(&Watch, 0);
    }

    /// <summary>Must be called when the window exists, since the system begins with text input switched on, and whenever a field loses the focus.</summary>
    public static void Stop()
    {
        Active = false;
        Sdl.StopTextInput();
    }

    public static void Start()
    {
        Listen();
        Active = true;
        Sdl.StartTextInput();
    }

    /// <summary>Tells the input method where the field is, in window pixels from the top left corner: its word list appears below it.</summary>
    public static void SetRectangle(int x, int y, int width, int height) =>
        Sdl.SetTextInputRect(new() { X = x, Y = y, Width = width, Height = height });

    /// <summary>Types a text as a player would. Does nothing if no field has the focus.</summary>
    public static void Type(string text)
    {
        if (Active && text != "") Typed?.Invoke(text);
    }

    public static void Compose(string text, int start, int length)
    {
        if (Active) Composing?.Invoke(text, start, length);
    }

    public static void Press(TextKey key, bool shift = false)
    {
        if (Active) Pressed?.Invoke(key, shift);
    }

    // The system may call this on any thread at any time, so events are posted to the frame thread.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Watch(nint data, byte* sdlEvent)
    {
        switch (*(uint*)sdlEvent)
        {
            case Finished:
                var typed = TextOf(sdlEvent);
                Clicks.PostAfter(() => Type(typed));
                break;
            case Editing:
                var (composed, start, length) = (TextOf(sdlEvent), *(int*)(sdlEvent + StartAt), *(int*)(sdlEvent + LengthAt));
                Clicks.PostAfter(() => Compose(composed, start, length));
                break;
            case EditingLong:
                var memory = *(nint*)(sdlEvent + LongTextAt);
                var (whole, from, count) = (Marshal.PtrToStringUTF8(memory) ?? "", *(int*)(sdlEvent + LongStartAt), *(int*)(sdlEvent + LongLengthAt));
                Clicks.PostAfter(() => Compose(whole, from, count));
                // The receiver has to free this text.
                *(nint*)(sdlEvent + LongTextAt) = 0;
                Sdl.Free(memory);
                break;
            case KeyDown:
                var (code, modifiers, again) = (*(int*)(sdlEvent + KeyAt), *(ushort*)(sdlEvent + ModifiersAt), sdlEvent[RepeatAt] != 0);
                if (code == F11 || code == Return && (modifiers & Alt) != 0)
                {
                    if (!again) Frame.Post(() => FullScreenToggled?.Invoke());
                    break;
                }
                var (tapped, typedKey) = (again ? Key.None : GameKeyOf(code), KeyOf(code, (modifiers & (Control | Command)) != 0));
                // A focused field gets all other keys, but not the key press that opened it.
                Clicks.PostAfter(() =>
                {
                    if (!Active) Pointer.Press(tapped);
                    else if (typedKey is { } key) Press(key, (modifiers & Shift) != 0);
                });
                break;
        }
        return 0;
    }

    static string TextOf(byte* sdlEvent)
    {
        var text = new ReadOnlySpan<byte>(sdlEvent + TextAt, LongestText);
        var end = text.IndexOf((byte)0);
        return Encoding.UTF8.GetString(end < 0 ? text : text[..end]);
    }

    static Key GameKeyOf(int key) => key switch
    {
        Return or KeypadReturn or Space => Key.Enter,
        Escape => Key.Escape,
        _ => Key.None,
    };

    static TextKey? KeyOf(int key, bool command) => (key, command) switch
    {
        (8, _) => TextKey.Backspace,
        (9, _) => TextKey.Tab,
        (13, _) or (88 | Scancode, _) => TextKey.Return,
        (27, _) => TextKey.Escape,
        (127, _) => TextKey.Delete,
        (74 | Scancode, _) => TextKey.Home,
        (77 | Scancode, _) => TextKey.End,
        (79 | Scancode, _) => TextKey.Right,
        (80 | Scancode, _) => TextKey.Left,
        (81 | Scancode, _) => TextKey.Down,
        (82 | Scancode, _) => TextKey.Up,
        ('a', true) => TextKey.SelectAll,
        ('c', true) => TextKey.Copy,
        ('x', true) => TextKey.Cut,
        ('v', true) => TextKey.Paste,
        _ => null,
    };
}
