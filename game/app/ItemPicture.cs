namespace MirelQuorin;

/// <summary>Shows an item in the <see cref="CommonImage"/> of the same object. For screens that always show the same item.</summary>
public sealed class ItemPicture : Component
{
    public string Item { get; set; } = "";

    protected override void OnShow() => Get<CommonImage>()!.SetImage((int)RewardType.ITEM, Item, FileConstants.FILE_OPTION_S, true);
}
