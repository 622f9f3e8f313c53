namespace MirelQuorin;

/// <summary>Shows a thing in the <see cref="CommonImage"/> that it stands in: for screens that always show the same one.</summary>
public sealed class ItemPicture : Component
{
    public string Item { get; set; } = "";

    protected override void OnShow() => Get<CommonImage>()!.SetImage((int)RewardType.ITEM, Item, FileConstants.FILE_OPTION_S, true);
}
