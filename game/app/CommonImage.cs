namespace MirelQuorin;

/// <summary>The picture of a thing, a Style, a skill …, found by what it shows, with a name, a number or a level beside it.</summary>
public sealed class CommonImage : Component
{
    Image _TargetImage;
    Label? _TargetName, _TargetLv;
    SceneObject? _TargetParam;

    /// <summary>Told when a picture has been dealt with, whether it could be shown or not.</summary>
    public Action<bool>? callbackAction;

    /// <summary>Something is there to look at.</summary>
    public bool IsSeen => _TargetImage.Picture != null && _TargetImage.Object.Alpha > 0;

    public void SetTargetImageObject(SceneObject image) => _TargetImage = image.Get<Image>()!;
    public void SetCallbackAction(Action<bool>? action) => callbackAction = action;

    public void SetName(string name) => Say(_TargetName, name);
    public void SetCount(int value) => Say(_TargetName, $"×{value}");
    public void SetLevelMesh(string lv) => Say(_TargetLv, lv);

    static void Say(Label? label, string text)
    {
        if (label) label!.Text = text;
    }

    /// <param name="targetTypeId">The folder of the type: a character, a group of things.</param>
    /// <param name="option">Which of its pictures: "_s", "_m" …</param>
    public void SetImage(int fileTypeId, string targetId, string targetTypeId, string option, bool isAlphaEnable)
    {
        var path = EnvironmentManager.AppLocalPath(fileTypeId, targetId + option, FileConstants.EXTENTION_PNG, targetTypeId);
        if (!File.Exists(path)) return;
        _TargetImage.Picture = Pictures.Load(File.Kept(path));
        if (isAlphaEnable) _TargetImage.Object.Alpha = 1;
    }
}
