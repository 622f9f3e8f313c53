namespace MirelQuorin;

/// <summary>Orbs: which skill holds which, and what the others are sold for.</summary>
public sealed class SkillJewelView : SingletonComponentFast<SkillJewelView>
{
    /// <summary>The skill that is to hold an orb.</summary>
    public static SkillEntity.SkillInfo? currentSkillInfo;

    public void OpenSellPanel() => Show();
    public void OpenEquipmentPanel() => Show();
}
