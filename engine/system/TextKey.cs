namespace Engine;

/// <summary>Keys that do something to a text instead of adding to it.</summary>
public enum TextKey { Left, Right, Up, Down, Home, End, Backspace, Delete, Return, Escape, Tab, SelectAll, Copy, Cut, Paste }
