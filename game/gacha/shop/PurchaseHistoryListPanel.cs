/*
 * Lists the payments held in ApiCommonDto.userPaymentLog, which has to be loaded before Init is
 * called.
 */
namespace MirelQuorin;

public sealed class PurchaseHistoryListPanel : Component
{
    Template _historypanelTemplate;
    SceneObject _EmptyText;

    public void Init() => _historypanelTemplate.Fill(ApiCommonDto.userPaymentLog?.payment_list,
        (PurchaseHistoryIconPanel row, ApiCommonDto.PaymentLogInfo paid) => row.Init(paid), none: _EmptyText);

    public void OnCloseButton()
    {
        if (ClickManager.TryTap()) Hide();
    }
}
