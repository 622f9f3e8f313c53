/*
 * Tests typing, keys, clicks, the clipboard and web links. Most tests write raw SDL events into
 * the queue instead of calling handlers, so the reading of the events is tested too. Push, PushKey
 * and PushButton each fill a cleared block at the byte offsets of SDL's structures. A pushed event
 * has no effect until Frame.RunPosted, Simulation.Pass or Clicks.Next runs, and listening has to
 * be switched on before that with Start or Listen.
 */
using System.Text;
using Engine;

namespace MirelQuorin.Tests;

public sealed unsafe class TypingTests
{
    /// <summary>
    /// The size of SDL 2's event union. SDL copies this many bytes into its queue, so the block
    /// must be this large even for a short event, and it may vanish when the helper returns.
    /// </summary>
    const int EventSize = 56;

    /// <summary>
    /// Writes a text event, 0x302 while composing or 0x303 when finished. The text field has 32
    /// bytes and needs a zero at its end, which the clearing provides, so up to 31 bytes of UTF-8
    /// fit: "ミレル𠮷" takes 3 × 3 + 4 = 13. GetBytes throws if the text needs more than 32.
    /// </summary>
    static void Push(uint kind, string text, int start = 0, int length = 0)
    {
        var inputEvent = stackalloc byte[EventSize];
        new Span<byte>(inputEvent, EventSize).Clear();
        *(uint*)inputEvent = kind;
        Encoding.UTF8.GetBytes(text, new Span<byte>(inputEvent + 12, 32));
        (*(int*)(inputEvent + 44), *(int*)(inputEvent + 48)) = (start, length);
        Sdl.PushEvent(inputEvent);
    }

    static void PushKey(int key, ushort modifiers, bool again = false)
    {
        var inputEvent = stackalloc byte[EventSize];
        new Span<byte>(inputEvent, EventSize).Clear();
        *(uint*)inputEvent = 0x300;
        // Marks the event as the repetition of a key that is held down.
        inputEvent[13] = again ? (byte)1 : (byte)0;
        *(int*)(inputEvent + 20) = key;
        *(ushort*)(inputEvent + 24) = modifiers;
        Sdl.PushEvent(inputEvent);
    }

    [Fact]
    public void Japanese_is_composed_and_then_arrives() => Offscreen.Do(_ =>
    {
        // All three handlers write to one list, so the final comparison also checks the order in
        // which they are called.
        var seen = new List<string>();
        TextInput.Composing += (text, start, length) => seen.Add($"({text} {start} {length})");
        TextInput.Typed += seen.Add;
        TextInput.Pressed += (key, shift) => seen.Add($"{key} {shift}");

        TextInput.Start();
        Push(0x302, "みれる", 1, 2);
        Push(0x302, "");
        Push(0x303, "ミレル𠮷");
        // SDL builds the codes of keys without a character from the scancode and bit 30; 80 is the
        // left arrow. Modifier 1 is the left Shift key, and 0x40 in the next line is the left Ctrl
        // key.
        PushKey(80 | 1 << 30, 1);
        PushKey('v', 0x40);
        // A plain letter must leave no entry, because letters arrive as text events; otherwise
        // they would be typed twice.
        PushKey('v', 0);
        Frame.RunPosted();
        TextInput.Stop();
        // Text that comes after Stop must be dropped, so "late" isn't in the expected list.
        Push(0x303, "late");
        Frame.RunPosted();

        Assert.Equal(["(みれる 1 2)", "( 0 0)", "ミレル𠮷", "Left True", "Paste False"], seen);
    });

    /// <summary>Such an event has a pointer to the text, which the game must free.</summary>
    [Fact]
    public void A_long_phrase_is_composed_as_a_whole() => Offscreen.Do(_ =>
    {
        // These 16 characters take 48 bytes, too many for the 32 bytes of an ordinary composing
        // event.
        const string phrase = "わたしはきょうもほしをみています";
        var seen = "";
        TextInput.Composing += (text, start, length) => seen += $"({text} {start} {length})";
        TextInput.Start();
        // The clipboard serves only to get a copy of the phrase that SDL has allocated, since the
        // receiver frees it through SDL. A pointer to managed memory would break there.
        Clipboard.Text = phrase;
        var inputEvent = stackalloc byte[EventSize];
        new Span<byte>(inputEvent, EventSize).Clear();
        *(uint*)inputEvent = 0x305;
        *(nint*)(inputEvent + 16) = Sdl.GetClipboardText();
        (*(int*)(inputEvent + 24), *(int*)(inputEvent + 28)) = (3, 1);
        Sdl.PushEvent(inputEvent);
        Frame.RunPosted();
        TextInput.Stop();
        Assert.Equal($"({phrase} 3 1)", seen);
    });

    [Fact]
    public void The_key_that_opens_a_window_does_not_confirm_it() => Simulation.OnStage(stage =>
    {
        var (begin, letter) = (stage.Place("begin", 100, 100), stage.Place("letter", 400, 400));
        letter.Shown = false;
        // This field takes the focus when the window appears, which is why typing is active after
        // the first Enter.
        letter.Place("text", 200, 50, 0, 150).Add<Input>().First = true;
        var (send, sent) = (letter.Place("send", 100, 100), 0);
        begin.Add<Button>().Click = letter.Show;
        send.Add<Button>().Click = () => sent++;
        begin.Key = send.Key = Key.Enter;

        TextInput.Listen();
        // The first Enter presses "begin", which opens the window and starts typing, but sends
        // nothing. The second ends the typing and presses "send".
        foreach (var expected in new[] { (true, 0), (false, 1) })
        {
            Simulation.Pass(.6f);
            PushKey(13, 0);
            Simulation.Pass();
            Assert.Equal(expected, (TextInput.Active, sent));
        }
    });

    [Fact]
    public void Escape_pressed_twice_ends_the_typing_but_leaves_the_window_open() => Simulation.OnStage(stage =>
    {
        var closed = 0;
        var letter = stage.Place("letter", 600, 300);
        letter.Blocks = true;
        var close = letter.Place("close", 100, 100);
        close.Add<Button>().Click = () => closed++;
        close.Key = Key.Escape;
        letter.Place("field", 400, 88, y: 100).Add<Input>().Focus();
        TextInput.Listen();
        Press();
        Press();
        // The first press ends the typing. The second follows after a single step and must not
        // close the window; only the press after another 0.6 seconds does.
        Assert.Equal((false, 0), (TextInput.Active, closed));
        Simulation.Pass(.6f);
        Press();
        Assert.Equal(1, closed);

        static void Press()
        {
            PushKey(27, 0);
            Simulation.Pass();
        }
    });

    /// <summary>A screenshot key, or the key that opened the window and is still held, must not close it.</summary>
    [Fact]
    public void Only_the_keys_of_the_game_close_a_window() => Simulation.OnStage(stage =>
    {
        const int printScreen = 70 | 1 << 30, shift = 225 | 1 << 30;
        var closed = 0;
        stage.Place("close", 100, 100).Add<Button>().Click = () => closed++;
        stage.Find("close")!.Key = Key.Escape;
        TextInput.Listen();
        Simulation.Pass(.6f);
        Tap(printScreen);
        Tap(shift);
        Tap('m');
        // A repeated Enter doesn't count, whereas the fresh one below does, although the button's
        // own key is Escape. With the Escape after it, that makes two.
        Tap(13, true);
        Assert.Equal(0, closed);
        Tap(13);
        Tap(27);
        Assert.Equal(2, closed);

        static void Tap(int key, bool again = false)
        {
            PushKey(key, 0, again);
            Simulation.Pass();
        }
    });

    static void PushButton(bool down, int x)
    {
        var inputEvent = stackalloc byte[EventSize];
        new Span<byte>(inputEvent, EventSize).Clear();
        *(uint*)inputEvent = down ? 0x401u : 0x402u;
        // Button 1 is the left one.
        inputEvent[16] = 1;
        (*(int*)(inputEvent + 20), *(int*)(inputEvent + 24)) = (x, 5);
        Sdl.PushEvent(inputEvent);
    }

    [Fact]
    public void Taps_that_are_shorter_than_a_frame_count() => Offscreen.Do(_ =>
    {
        Clicks.Listen();
        foreach (var x in new[] { 7, 9 })
        {
            PushButton(true, x);
            PushButton(false, x);
        }
        // Each call hands out at most one change of the button, so two taps fill four frames. In
        // the fifth nothing is waiting, and the position passed in, 20, is returned.
        var frames = Enumerable.Range(0, 5).Select(_ => Clicks.Next(false, new(20, 5)));
        Assert.Equal([(true, 7), (false, 7), (true, 9), (false, 9), (false, 20)], frames.Select(frame => (frame.Down, (int)frame.Pixel.X)));
    });

    /// <summary>After a long frame, all of them arrive at once. A password must not get into the field that had the focus before the click.</summary>
    [Fact]
    public void Letters_wait_for_the_click_before_them() => Offscreen.Do(_ =>
    {
        var seen = "";
        TextInput.Typed += typed => seen += typed;
        Clicks.Listen();
        TextInput.Start();
        Push(0x303, "a");
        PushButton(true, 7);
        PushButton(false, 7);
        Push(0x303, "b");
        foreach (var expected in new[] { "a", "ab" })
        {
            // The first call takes the press, which lets "a" through, while "b" still waits behind
            // the release. The second call takes the release, and "b" follows.
            Clicks.Next(false, default);
            Frame.RunPosted();
            Assert.Equal(expected, seen);
        }
        TextInput.Stop();
    });

    [Fact]
    public void The_clipboard_keeps_Japanese() => Offscreen.Do(_ =>
    {
        // The last character before the line break is a surrogate pair in C# and four bytes in
        // UTF-8, so a conversion by single chars would spoil it.
        Clipboard.Text = "ミレル𠮷\n2";
        Assert.Equal("ミレル𠮷\n2", Clipboard.Text);
        Clipboard.Text = "";
        Assert.Equal("", Clipboard.Text);
    });

    [Fact]
    public void Only_web_pages_are_opened() => Offscreen.Do(_ =>
    {
        string[] asked = ["", "file:///etc/passwd", "calc.exe", "javascript:alert(1)", "https://example.com/?a=1"];
        foreach (var address in asked) WebPage.Open(address);
        // Opened is shared, so Intersect leaves out whatever else has been opened and keeps just
        // the addresses asked for here.
        Assert.Equal(["https://example.com/?a=1"], WebPage.Opened.Intersect(asked));
    });
}
