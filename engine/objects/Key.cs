namespace Engine;

/// <summary>Keys that work like a tap on an object marked in a screen file: <c>key="escape"</c>, <c>key="enter,escape"</c>.</summary>
[Flags]
public enum Key
{
    None = 0,

    /// <summary>Goes back or closes.</summary>
    Escape = 1,

    /// <summary>The main action. The space bar works as well.</summary>
    Enter = 2,

    /// <summary>Used by Escape if nothing else takes it. For back buttons: they lie above a view's dialogs, which must be closed first.</summary>
    Back = 4,
}
