namespace Engine;

/// <summary>Keys that stand for a tap on something that a screen marks: <c>key="escape"</c>, <c>key="enter,escape"</c>.</summary>
[Flags]
public enum Key
{
    None = 0,

    /// <summary>The way back, or out.</summary>
    Escape = 1,

    /// <summary>What is done most here. The space bar does it too.</summary>
    Enter = 2,

    /// <summary>What Escape does where nothing is open that it would close. The header lies above whatever asks in a view.</summary>
    Back = 4,
}
