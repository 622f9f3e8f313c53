namespace MirelQuorin.Stories;

/// <summary>The window at the foot of the stage.</summary>
public sealed class ScriptDefaultMessageObject : Component
{
    SceneObject _nameText, _messageText, _NamePlate;

    public SceneObject GetNameText() => _nameText;
    public SceneObject GetMessageText() => _messageText;

    /// <summary>What nobody says has no plate for a name. The plate isn't hidden, or no name would ever be written on it.</summary>
    protected override void OnLateUpdate() => _NamePlate.Alpha = _nameText.Get<Label>()!.Text != "" ? 1 : 0;
}
