namespace MirelQuorin;

/// <summary>The equipment of the player's own Styles, and their stats with it.</summary>
public static class MemberStats
{
    static readonly string[] slots = [$"{(int)SlotType.ACCESSORY_A}", $"{(int)SlotType.ACCESSORY_B}", $"{(int)SlotType.ACCESSORY_C}"];

    /// <summary>Returns weapon, protector and three accessories, with null for an empty slot.</summary>
    public static EquipmentEntity.EqInfo?[] GetEqListByStyleId(string? targetStyleId)
    {
        var worn = ApiCommonDto.userPartyInfo?.eq_list.FindAll(eq => eq.style_id == targetStyleId && targetStyleId != null) ?? [];
        return [Of(EqType.WEAPON), Of(EqType.PROTECTOR),
            .. slots.Select(slot => worn.FindLast(eq => eq.eq_type_id == (int)EqType.ACCESSORY && eq.slot_id == slot))];

        EquipmentEntity.EqInfo? Of(EqType type) => worn.Find(eq => eq.eq_type_id == (int)type);
    }

    /// <param name="isOtherPlayers">Whether the Style belongs to another player. Their character and equipment aren't known, so the total sent by the server
    /// is used.</param>
    public static StyleEntity.TotalParamInfo? GetTotalStyleEqParamInfo(StyleEntity.StyleInfo? styleinfo, bool isOtherPlayers = false)
    {
        if (styleinfo == null || isOtherPlayers) return styleinfo?.total_param_info;
        var chara = ApiCommonDto.userPartyInfo?.chara_list.Find(one => one.chara_id == styleinfo.chara_id);
        return StyleStats.Total(styleinfo, chara, GetEqListByStyleId(styleinfo.style_id).OfType<EquipmentEntity.EqInfo>(), ApiCommonDto._styleTypeRate);
    }

    /// <summary>The power of a Style; 0 if there is none.</summary>
    public static int GetPartyTotalScore(StyleEntity.TotalParamInfo? totalStyleEqParamInfo) =>
        totalStyleEqParamInfo == null ? 0 : StyleStats.Score(totalStyleEqParamInfo);
}
