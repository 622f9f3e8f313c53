namespace MirelQuorin;

/// <summary>The exchange, without leaving the event.</summary>
public sealed class QuestShopView : QuestView<QuestShopView>
{
    ShopView _ShopView;

    public override void Init()
    {
        _ShopView.Show();
        _ShopView.Init(ApiCommonDto.userQuestInfo?.exchange_item_id ?? "");
    }

    /// <summary>The stall asks by itself.</summary>
    public override Action? Call => null;
}
