namespace MirelQuorin;

/// <summary>A tab for one kind of items, shown as a luggage tag.</summary>
public sealed class ItemTabPanel : Component
{
    Label _TabName;

    public int _tabId { get; private set; }

    public void Init(ItemEntity.ItemTypeInfo info, bool isOn)
    {
        (_tabId, _TabName.Text) = (info.tab_id, info.name);
        OnToggle(isOn);
    }

    public void OnToggle(bool isOn) => Object.State = isOn ? "on" : "";

    public void OnClick()
    {
        SoundManager.Tap();
        ItemView.Instance.OnSelectTab(_tabId);
    }
}
