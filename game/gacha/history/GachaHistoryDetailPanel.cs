namespace MirelQuorin;

/// <summary>A reward of a draw in the history, with its stars and name.</summary>
public sealed class GachaHistoryDetailPanel : Component
{
    Label _rarerityText, _itemNameText;

    public void Init(UserGachaDto.GachaLotoInfo lot)
    {
        _rarerityText.Text = new('★', lot.reward_info.rarity.ToInt());
        Object.State = lot.reward_info.rarity ?? "";
        _itemNameText.Text = lot.reward_info.reward_name;
    }
}
