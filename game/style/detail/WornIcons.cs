/*
 * Shows an icon in each slot that has a worn piece, matching pieces to slots by slot_id and
 * redrawing the whole row on every Init.
 */
namespace MirelQuorin;

/// <summary>The five equipment slots with icons of what is worn.</summary>
public sealed class WornIcons : Component
{
    CommonImage _WeaponItem, _ProtectorItem, _AccessoryItem01, _AccessoryItem02, _AccessoryItem03;

    public void Init(List<EquipmentEntity.EqInfo> worn)
    {
        // Hidden first, because the loop below touches only slots with a piece; an icon taken off
        // would otherwise remain.
        foreach (var place in new[] { _WeaponItem, _ProtectorItem, _AccessoryItem01, _AccessoryItem02, _AccessoryItem03 }) place.Hide();
        foreach (var piece in worn)
            if (PlaceOf((SlotType)piece.slot_id.ToInt()) is { } place)
            {
                place.Show();
                place.SetImage((int)FileType.Equipment, piece.image_id, $"{piece.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
            }
    }

    /// <summary>
    /// Null for a slot without an icon here, which makes Init skip the piece.
    /// </summary>
    CommonImage? PlaceOf(SlotType slot) => slot switch
    {
        SlotType.WEAPON_A => _WeaponItem,
        SlotType.PROTECTOR_A => _ProtectorItem,
        SlotType.ACCESSORY_A => _AccessoryItem01,
        SlotType.ACCESSORY_B => _AccessoryItem02,
        SlotType.ACCESSORY_C => _AccessoryItem03,
        _ => null,
    };
}
