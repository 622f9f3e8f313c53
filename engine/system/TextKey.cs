namespace Engine;

/// <summary>Keys that edit a text or move in it instead of adding letters.</summary>
public enum TextKey { Left, Right, Up, Down, Home, End, Backspace, Delete, Return, Escape, Tab, SelectAll, Copy, Cut, Paste }
