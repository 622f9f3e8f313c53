namespace MirelQuorin.Stories;

/// <summary>The window at the foot of the stage.</summary>
public sealed class ScriptDefaultMessageObject : Component
{
    const float FadeSeconds = .15f;

    SceneObject _nameText, _messageText, _NamePlate;

    public SceneObject GetNameText() => _nameText;
    public SceneObject GetMessageText() => _messageText;

    protected override void OnCreate() => Object.Alpha = 0;

    /// <summary>
    /// While nobody speaks there is no window, and what nobody says has no plate for a name. Neither is hidden: texts are typed in them.
    /// </summary>
    protected override void OnLateUpdate()
    {
        Object.Alpha += (_messageText.Get<ScriptText>()!.HasText ? 1 : -1) * Frame.RealDelta / FadeSeconds;
        _NamePlate.Alpha = _nameText.Get<ScriptText>()!.HasText ? 1 : 0;
    }
}
