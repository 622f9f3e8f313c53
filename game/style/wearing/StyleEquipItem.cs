namespace MirelQuorin;

/// <summary>A cell of the equipment list: a piece, or the entry that empties the slot.</summary>
public sealed class StyleEquipItem : Component
{
    StyleListItem _EquipItemClone;
    SceneObject _EquipRemoveItem, _RemoveSelect;
    Action? choose;

    public void Init(EquipmentEntity.EqInfo? piece, bool isChosen, Action onChoose)
    {
        choose = onChoose;
        (_EquipItemClone.Shown, _EquipRemoveItem.Shown, _RemoveSelect.Shown) = (piece != null, piece == null, isChosen);
        if (piece == null) return;
        _EquipItemClone.Init(piece, 0);
        _EquipItemClone.SelectImageActive(isChosen);
        _EquipItemClone.OnSelect = onChoose;
    }

    public void OnRemove()
    {
        if (_RemoveSelect.Shown) return;
        SoundManager.Tap();
        choose?.Invoke();
    }
}
