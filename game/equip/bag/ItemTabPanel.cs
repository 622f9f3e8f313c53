namespace MirelQuorin;

/// <summary>A tab for one kind of items, shown as a luggage tag.</summary>
public sealed class ItemTabPanel : Component
{
    Label _TabName;

    public int _tabId { get; private set; }

    public void Init(ItemEntity.ItemTypeInfo tabInfo, bool isOn)
    {
        (_tabId, _TabName.Text) = (tabInfo.tab_id, tabInfo.name);
        OnToggle(isOn);
    }

    public void OnToggle(bool isOn) => Object.State = isOn ? "on" : "";

    public void OnClick()
    {
        SoundManager.Tap();
        ItemView.Instance.OnSelectTab(_tabId);
    }
}
