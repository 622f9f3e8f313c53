namespace MirelQuorin;

/// <summary>A member's panel: the portrait and up to four skills, which the player calls for by a tap.</summary>
public sealed class BattleStyleSkill : Component
{
    /// <summary>Where a skill comes from that isn't the Style's own.</summary>
    const string OfEquipment = "1";
    const int MostLookedAt = 4;

    CommonImage _StyleIcon;
    SkillSlot _AcSkill1, _AcSkill2, _EqSkill, _StyleSkill;
    SceneObject _IconFrame, _Next;

    public BattleStyle _battleStyle { get; private set; }
    SkillSlot[] slots = [];

    public void SetIcon(string charaId, string styleId, string imageId, BattleStyle battleStyle, List<SkillEntity.SkillInfo> skillList)
    {
        _battleStyle = battleStyle;
        Object.State = $"colour{battleStyle.battleParamater.styleTypeId}";
        _StyleIcon.SetImage((int)FileType.Unit, imageId, charaId, FileConstants.FILE_OPTION_S, true);
        slots = [_AcSkill1, _AcSkill2, _EqSkill, _StyleSkill];
        var most = int.TryParse(ApiCommonDto.userQuestStartInfo!.party_info.total_mp, out var points) ? points : 0;
        foreach (var (i, skill) in skillList.Take(MostLookedAt).Index())
            SlotOf(i, skill, styleId)?.Fill(skill, most);
        for (var i = 0; i < slots.Length; i++)
            BattleView.Instance._ReserveObjList.Add(new(this, i + 1, slots[i].SkillId, slots[i].Object));
    }

    /// <summary>Two of the Style's own, one of its equipment, one taken over from another Style.</summary>
    SkillSlot? SlotOf(int place, SkillEntity.SkillInfo skill, string styleId) =>
        skill.open_flag != "1" ? null
        : skill.skill_org_id == OfEquipment ? _EqSkill
        : skill.skill_org_id != styleId ? _StyleSkill
        : place switch { 0 => _AcSkill1, 1 => _AcSkill2, _ => null };

    public IReadOnlyList<SkillSlot> Slots => slots;

    SkillSlot? Slot(int skillNo) => slots.ElementAtOrDefault(skillNo - 1);

    public void OnSkillReserve(int skillNo)
    {
        if (!BattleView.Instance.HasBegun || !ClickManager.Tapped() || !IsUsable(skillNo)) return;
        BattleView.Instance.SkillReserve(BattleView.Instance._ReserveObjList.Find(slot => slot.battleStyleSkill == this && slot.skillNo == skillNo)!);
        if (BattleSceneManager.Teaches) BattleSceneManager.Instance.TakeCue();
    }

    public void UpdateReserveText(int skillNo, int reserveNo) => Slot(skillNo)?.Reserve(reserveNo);

    /// <summary>The slot that shows a skill; 0 if none does.</summary>
    public int GetSkillNo(string skillId) => Array.FindLastIndex(slots, slot => slot.SkillId == skillId) + 1;

    /// <summary>It can be called for, now or later.</summary>
    public bool IsUsable(int skillNo) => Slot(skillNo) is { Usable: true };

    /// <summary>It can be used at once.</summary>
    public bool IsSkillState(int skillNo) => Slot(skillNo)?.Ready(BattleUIView.Instance._partyMpInfo.mpIntTotal) == true;

    public void OnSkill(int skillNo) => Slot(skillNo)?.Use();

    /// <summary>The member has fallen, or stands again with all skills ready.</summary>
    public void SetAlive(bool isActive)
    {
        if (!isActive) DropReserves();
        _StyleIcon.Object.Grey = !isActive;
        foreach (var slot in slots) slot.SetAlive(isActive);
    }

    public void DropReserves()
    {
        foreach (var slot in slots) BattleView.Instance.SkillReserveDelete(slot.Object);
    }

    /// <summary>The line round the portrait glows with the troupe's points.</summary>
    public void MpFrame(float mpRate)
    {
        _IconFrame.Alpha = mpRate;
        foreach (var slot in slots) slot.Points(BattleUIView.Instance._partyMpInfo.mpIntTotal);
    }

    /// <summary>What keeps the member from skills that are called for lies on them, as long as it lasts.</summary>
    public void ShowAilments()
    {
        foreach (var (i, slot) in slots.Index()) slot.Bar(_battleStyle.Forbids(true, i + 1, true));
    }

    public void SkillBreakActive(string skillId, bool isActive)
    {
        if (Slot(GetSkillNo(skillId)) is not { } slot) return;
        slot.Shown = isActive;
        if (!isActive) BattleView.Instance.SkillReserveDelete(slot.Object);
    }

    /// <summary>This member acts next.</summary>
    public void ShowNext(bool now) => _Next.Shown = now;
}
