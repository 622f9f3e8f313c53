namespace MirelQuorin;

/// <summary>A piece of equipment that a party member wears, with its effect on them.</summary>
public sealed class PartyMemberEqPanel : Component
{
    static readonly Dictionary<EqType, Stat[]> mainStats = new()
    {
        [EqType.WEAPON] = [Stat.Of("atk"), Stat.Of("cri_rate"), Stat.Of("cri_dmg")],
        [EqType.PROTECTOR] = [Stat.Of("def"), Stat.Of("guard_rate"), Stat.Of("guard_dmg")],
        [EqType.ACCESSORY] = [Stat.Of("hp"), Stat.Of("skt"), Stat.Of("agi"), Stat.Of("avd")],
    };

    /// <summary>The most important stats for a kind of equipment.</summary>
    public static IReadOnlyList<Stat> MainStatsOf(EqType type) => mainStats[type];

    static readonly Stat[] resistances =
        [.. "poison paralysis sleep confusion silence darkness curse enchant seal".Split(' ').Select(Stat.Of)];

    CommonImage _Icon;
    Label _LvText;
    Label? _BroughtText;
    List<ComparedValue> _StatusList = [], _AttributeTexts = [];

    public EqType Kind { get; set; }

    /// <summary>Whether there is only room for the icons if a piece has several resistances.</summary>
    public bool Narrow { get; set; }

    SkillEntity.SkillInfo? knownSkill;

    /// <summary>Shows a piece of another player, of which only the skill is known, if it has one.</summary>
    public void Init(SkillEntity.SkillInfo? skill)
    {
        Init(null, null);
        Object.State = skill == null ? "" : "brought";
        if ((knownSkill = skill) == null || !_BroughtText) return;
        (_LvText.Text, _BroughtText!.Text) = ($"Lv.{skill!.skill_lv}", skill.skill_name);
        _Icon.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
    }

    public void OnClickSkill() => StyleSkillPopUp.OpenOnTop(knownSkill!);

    /// <param name="compares">Whether to compare the stats with those of another piece, which may be null.</param>
    public void Init(EquipmentEntity.EqInfo? eqInfo, StyleEntity.StyleInfo? wearer, bool compares = false, EquipmentEntity.EqInfo? compareEqInfo = null)
    {
        _LvText.Text = $"Lv.{eqInfo?.lv ?? "-"}";
        _Icon.SetImage((int)FileType.Equipment, eqInfo?.image_id ?? "0", $"{eqInfo?.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        for (var i = 0; i < _StatusList.Count; i++) Show(_StatusList[i], mainStats[Kind][i]);
        for (var i = 0; i < _AttributeTexts.Count; i++) _AttributeTexts[i].Shown = Show(_AttributeTexts[i], resistances[i]);
        Object.State = Narrow && _AttributeTexts.Count(text => text.Shown) > 1 ? "several" : "";

        // Returns false if neither piece has this stat.
        bool Show(ComparedValue text, Stat stat)
        {
            float own = Worth(eqInfo, stat), against = compares ? Worth(compareEqInfo, stat) : own;
            if (stat.IsWhole) text.Show((int)own, (int)against);
            else text.Show(own, against, stat.IsResistance ? "0.#" : "F1");
            return own != 0 || against != 0;
        }

        float Worth(EquipmentEntity.EqInfo? piece, Stat stat) =>
            piece == null || wearer == null ? 0 : StyleStats.GetBonus(stat, piece, StyleStats.GetFactors(piece, wearer, ApiCommonDto._styleTypeRate));
    }
}
