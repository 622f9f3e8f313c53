/*
 * Turns a written key combination into a system event and puts it in SDL's queue. Press and
 * Release differ only in the event kind and the repeat flag, and both go through Send. Modifiers
 * travel as bits inside the key's own event, so no separate events are sent for them.
 */
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Sends key presses as system events, so that the game handles them like those of a player: escape, shift+left, ctrl+a.</summary>
static unsafe class Keyboard
{
    const uint Down = 0x300, Up = 0x301;
    const int EventSize = 56, RepeatAt = 13, KeyAt = 20, ModifiersAt = 24, Scancode = 1 << 30;

    /// <summary>
    /// SDL forms the code of a key without a character from its scancode with bit 30 set, and uses
    /// the character itself for the others.
    /// </summary>
    static readonly Dictionary<string, int> keys = new()
    {
        ["backspace"] = 8, ["tab"] = 9, ["enter"] = 13, ["escape"] = 27, ["space"] = 32, ["delete"] = 127, ["f11"] = 68 | Scancode, ["home"] = 74 | Scancode,
        ["end"] = 77 | Scancode, ["right"] = 79 | Scancode, ["left"] = 80 | Scancode, ["down"] = 81 | Scancode, ["up"] = 82 | Scancode,
    };

    static readonly Dictionary<string, ushort> modifiers = new() { ["shift"] = 0x1, ["ctrl"] = 0x40, ["alt"] = 0x100 };

    /// <summary>Returns the key that taps something while no text is being typed.</summary>
    public static Key Taps(string name) => name switch
    {
        "enter" or "space" => Key.Enter,
        "escape" => Key.Escape,
        _ => Key.None,
    };

    public static void Press(string name, bool again = false) => Send(name, Down, again);
    public static void Release(string name) => Send(name, Up, false);

    static void Send(string name, uint kind, bool again)
    {
        // The last part is the key, all before it are modifiers: "shift+left" gives key 80 |
        // Scancode and held 0x1.
        var parts = name.ToLowerInvariant().Split('+');
        if (!keys.TryGetValue(parts[^1], out var key))
            key = parts[^1] is [>= 'a' and <= 'z' and var letter] ? letter : throw new StepFailedException($"there is no key {parts[^1]}");
        var held = 0;
        foreach (var part in parts[..^1])
            held |= modifiers.TryGetValue(part, out var modifier) ? modifier : throw new StepFailedException($"{part} isn't held with others");
        var sdlEvent = stackalloc byte[EventSize];
        // Memory from stackalloc may hold leftovers, and the fields not set below must be zero.
        new Span<byte>(sdlEvent, EventSize).Clear();
        (*(uint*)sdlEvent, sdlEvent[RepeatAt], *(int*)(sdlEvent + KeyAt), *(ushort*)(sdlEvent + ModifiersAt)) =
            (kind, (byte)(again ? 1 : 0), key, (ushort)held);
        _ = Sdl.PushEvent(sdlEvent);
    }
}
