namespace MirelQuorin;

/// <summary>Shows the picture of an item, a Style, a skill …, given its id, with a name, a count or a level beside it.</summary>
public sealed class CommonImage : Component
{
    const string Monsters = "FF";

    SceneObject _TargetImage;
    Label? _TargetName, _TargetLv;
    SceneObject? _TargetParam;

    /// <summary>The picture that was requested last. Until it is loaded, a different old picture is hidden.</summary>
    public string Wanted { get; private set; } = "";

    /// <summary>Called when a request for a picture has ended, successfully or not.</summary>
    public Action<bool>? callbackAction;

    /// <summary>Whether a picture is visible.</summary>
    public bool IsSeen => _TargetImage.Get<Image>() is { Picture: not null, Color.A: > 0 };

    public Picture? Picture => _TargetImage.Get<Image>()?.Picture;

    public void SetTargetImageObject(SceneObject image) => _TargetImage = image;
    public void SetCallbackAction(Action<bool>? action) => callbackAction = action;

    /// <summary>An empty name hides its label.</summary>
    public void SetName(string name)
    {
        _TargetName.SetText(name);
        _TargetName.Show(name != "");
    }

    public void SetCount(int value) => SetName($"×{value:#,0}");
    public void SetLevelMesh(string lv) => _TargetLv.SetText(lv);

    /// <summary>Shows a content picture.</summary>
    /// <param name="fileTypeId">A <see cref="FileType"/>.</param>
    /// <param name="targetTypeId">The subfolder, if the type has any: a character or a group of items.</param>
    /// <param name="option">The variant of the picture: "_s", "_m" …</param>
    public void SetImage(int fileTypeId, string targetId, string targetTypeId, string option, bool isAlphaEnable)
    {
        if (fileTypeId == 0 || targetId == "0")
        {
            Clear();
            callbackAction?.Invoke(true);
            return;
        }
        switch ((FileType)fileTypeId)
        {
            case FileType.QuestEvent or FileType.Equipment or FileType.Item or FileType.Shop:
                SetFile(fileTypeId, targetId, targetTypeId, option, isAlphaEnable);
                break;
            case FileType.Skill or FileType.Formation or FileType.SkillOrb: SetFile(fileTypeId, targetId, "", option, isAlphaEnable); break;
            case FileType.Unit when IsSmall(option) && targetTypeId != Monsters && !targetTypeId.StartsWith('1'):
                SetFile(fileTypeId, targetId, targetTypeId, option, isAlphaEnable);
                break;
            case FileType.Unit: SetStyle(targetId, targetTypeId, option, isAlphaEnable); break;
        }
    }

    /// <summary>Shows the picture of a reward.</summary>
    public void SetImage(int rewardTypeId, string rewardId, string option, bool isAlphaEnable)
    {
        (FileType, string) picture = rewardId == "0" ? (0, "") : (RewardType)rewardTypeId switch
        {
            RewardType.ITEM => (FileType.Item, ItemFolder(rewardId)),
            RewardType.EVENT_ITEM => (FileType.Item, rewardId[..2]),
            RewardType.STYLE or RewardType.SKILL => (FileType.Unit, rewardId[..2]),
            RewardType.EQ => (FileType.Equipment, rewardId[..1]),
            RewardType.FORMATION => (FileType.Formation, ""),
            RewardType.SKILL_ORB => (FileType.SkillOrb, ""),
            _ => (0, ""),
        };
        SetImage((int)picture.Item1, rewardId, picture.Item2, option, isAlphaEnable);
    }

    static string ItemFolder(string itemId) => itemId.StartsWith("41") ? "8" : itemId[..1];

    static bool IsSmall(string option) => option is FileConstants.FILE_OPTION_SS or FileConstants.FILE_OPTION_XS;

    void SetFile(int type, string id, string folder, string option, bool isAlphaEnable)
    {
        BeginRequest($"{type}/{folder}/{id}{option}", isAlphaEnable);
        var path = ContentPath.Picture((FileType)type, id + option, folder).Find();
        Loader.LoadTexture((int)FileLoadType.LOCAL, path, _TargetImage, isAlphaEnable, callbackAction);
    }

    /// <summary>The larger pictures of a Style are in the archive of its figure. Variants of a Style use that of the first one.</summary>
    void SetStyle(string id, string chara, string option, bool isAlphaEnable)
    {
        BeginRequest($"{chara}/{id}{option}", isAlphaEnable);
        var first = chara != Monsters && id.Length == 8 && id[7] != '0' ? id[..7] + "0" : id;
        Loader.LoadArchiveTexture(
            ContentPath.Style(first, chara), (IsSmall(option) ? id : first) + option, _TargetImage, isAlphaEnable, _ => callbackAction?.Invoke(true));
    }

    void BeginRequest(string picture, bool isAlphaEnable)
    {
        if (isAlphaEnable && picture != Wanted) Clear();
        Wanted = picture;
    }

    /// <summary>Shows a picture of an archive that is on this machine.</summary>
    public void SetAssetImage(string assetBundlePath, string targetId, string option, bool isAlphaEnable) =>
        Loader.LoadArchiveTexture(Resources.LoadArchive(assetBundlePath), targetId + option, _TargetImage, isAlphaEnable, null);

    /// <summary>Shows nothing until the next picture.</summary>
    public void Clear()
    {
        Wanted = "";
        Loader.LoadTexture((int)FileLoadType.LOCAL, "", _TargetImage, true, null);
    }

    Manager.HttpTextureManager Loader => new(this);
}
