namespace MirelQuorin;

/// <summary>The exchange shop, opened without leaving the event.</summary>
public sealed class QuestShopView : QuestView<QuestShopView>
{
    ShopView _ShopView;

    public override void Init()
    {
        _ShopView.Show();
        _ShopView.Init(ApiCommonDto.userQuestInfo?.exchange_item_id ?? "");
    }

    /// <summary>The shop requests its data itself.</summary>
    public override Action? Load => null;
}
