namespace MirelQuorin.Stories;

/// <summary>The message window at the bottom of the stage.</summary>
public sealed class ScriptDefaultMessageObject : Component
{
    const float FadeSeconds = .15f;

    SceneObject _nameText, _messageText, _NamePlate;

    public SceneObject GetNameText() => _nameText;
    public SceneObject GetMessageText() => _messageText;

    protected override void OnCreate() => Object.Alpha = 0;

    /// <summary>
    /// Fades the window out while it has no text, and the name plate while there is no name. They
    /// aren't hidden, because a text is only typed in a visible object.
    /// </summary>
    protected override void OnLateUpdate()
    {
        Object.Alpha += (_messageText.Get<ScriptText>()!.HasText ? 1 : -1) * Frame.RealDelta / FadeSeconds;
        _NamePlate.Alpha = _nameText.Get<ScriptText>()!.HasText ? 1 : 0;
    }
}
