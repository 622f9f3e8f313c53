namespace MirelQuorin;

/// <summary>The stats and skills of a Style. The player chooses what is added up: the stats of the character, of the Style, and of its equipment.</summary>
public sealed class StyleStatusPanel : Component
{
    Toggle _FilterButtonChara, _FilterButtonStyle, _FilterButtonEquip;
    Label _TotalValue;
    StyleDetailViewSkillItem _SkillItem1, _SkillItem2, _SkillItem3, _AbilityItem1, _AbilityItem2, _EqSkillItem, _EqAbilityItem;
    SceneObject _NonSuccessionSkillItem;

    /// <summary>Whether a skill can be taken over from another Style here.</summary>
    public bool Inherits { get; set; }

    StyleEntity.StyleInfo? _StyleInfo;
    StyleEntity.CharaInfo? _CharaInfo;
    List<EquipmentEntity.EqInfo>? _EquipList;
    Action<SkillEntity.SkillInfo, EquipmentEntity.EqInfo?> onSkillTap = (_, _) => { };

    /// <param name="worn">Null for the Style of another player, of which only the total is known.</param>
    /// <param name="onSkillTap">Called when a skill is tapped, with the piece of equipment that gives it, if any.</param>
    public void Init(StyleEntity.StyleInfo style, StyleEntity.CharaInfo? chara, List<EquipmentEntity.EqInfo>? worn,
        Action<SkillEntity.SkillInfo, EquipmentEntity.EqInfo?> onSkillTap)
    {
        (_StyleInfo, _CharaInfo, _EquipList, this.onSkillTap) = (style, chara, worn, onSkillTap);
        Object.State = worn == null ? "other" : "";
        ShowStats();
        ShowSkills();
    }

    /// <summary>Includes character, Style and equipment again, and scrolls to the first skill.</summary>
    public void ResetFilters()
    {
        _FilterButtonChara.On = _FilterButtonStyle.On = _FilterButtonEquip.On = true;
        Find<Scroll>()!.ToBeginning();
    }

    public void OnFilterButtonChara() => Choose();
    public void OnFilterButtonStyle() => Choose();
    public void OnFilterButtonEquip() => Choose();

    void Choose()
    {
        SoundManager.Tap();
        ShowStats();
    }

    public void OnButtonOpenSkillSuccessioPanel()
    {
        SoundManager.Tap();
        StyleSceneManager.Instance.OpenSkillSuccession();
    }

    void ShowStats()
    {
        if (_StyleInfo == null) return;
        var total = _EquipList == null ? _StyleInfo.total_param_info : StyleStats.Total(
            _StyleInfo, _FilterButtonChara.On ? _CharaInfo : null, _FilterButtonEquip.On ? _EquipList : [], ApiCommonDto._styleTypeRate, _FilterButtonStyle.On);
        if (_EquipList != null && _FilterButtonChara.On) AddOwnResistances(total);
        StatLabel.ShowAll(Object, total);
        var score = StyleStats.Score(total);
        _TotalValue.Text = score == 0 ? "-" : $"{score:#,0}";
    }

    /// <summary>
    /// Adds the character's own resistances. The server only sends a total that includes them, so the equipment's share is subtracted from it.
    /// </summary>
    void AddOwnResistances(StyleEntity.TotalParamInfo total)
    {
        var worn = StyleStats.Total(_StyleInfo!, null, _EquipList!, ApiCommonDto._styleTypeRate, own: false);
        foreach (var stat in Stat.Resistances)
            stat.Write(total, stat.Read(total) + MathF.Round(stat.Read(_StyleInfo!.total_param_info) - stat.Read(worn), 1));
    }

    void ShowSkills()
    {
        var own = _StyleInfo!.skill_list.FindAll(skill => skill.skill_org_id == _StyleInfo.style_id);
        var skills = own.FindAll(skill => skill.skill_type_id == (int)SkillType.SKILL);
        var abilities = own.FindAll(skill => skill.skill_type_id == (int)SkillType.ABILITY);
        Show(_SkillItem1, skills.ElementAtOrDefault(0));
        Show(_SkillItem2, skills.ElementAtOrDefault(1));
        Show(_AbilityItem1, abilities.ElementAtOrDefault(0));
        Show(_AbilityItem2, abilities.ElementAtOrDefault(1));
        var inherited = Inherited(_StyleInfo);
        Show(_SkillItem3, inherited, inherits: Inherits);
        _NonSuccessionSkillItem.Shown = Inherits && inherited == null;
        ShowEquipmentSkill(_EqSkillItem, EqType.WEAPON);
        ShowEquipmentSkill(_EqAbilityItem, EqType.PROTECTOR);
    }

    /// <summary>The skill that the Style has taken over from another one.</summary>
    public static SkillEntity.SkillInfo? Inherited(StyleEntity.StyleInfo style) => style.skill_list.Find(skill =>
        skill.skill_org_id is not ("1" or "2") && skill.skill_org_id != style.style_id && skill is { skill_type_id: (int)SkillType.SKILL, open_flag: "1" });

    void ShowEquipmentSkill(StyleDetailViewSkillItem row, EqType type)
    {
        var piece = _EquipList?.FindLast(piece => piece.eq_type_id == (int)type && piece.skill_list is { Count: > 0 });
        var skill = piece?.skill_list[0];
        // Only the Style's own list tells whether the skill holds an orb, and which skills the equipment of other players gives.
        var own = _StyleInfo!.skill_list.Find(known => skill == null ? known.skill_org_id == $"{(int)type}" : known.skill_id == skill.skill_id);
        Show(row, own ?? skill, piece);
    }

    void Show(StyleDetailViewSkillItem row, SkillEntity.SkillInfo? skill, EquipmentEntity.EqInfo? from = null, bool inherits = false)
    {
        row.Shown = skill != null;
        if (skill == null) return;
        row.Init(skill, from, inherits);
        row.OnSelect = () => onSkillTap(skill, from);
    }
}
