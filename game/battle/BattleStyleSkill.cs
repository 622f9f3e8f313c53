namespace MirelQuorin;

/// <summary>A member's panel: the portrait and up to four skills, which the player reserves with a tap.</summary>
public sealed class BattleStyleSkill : Component
{
    /// <summary>The skill_org_id of a skill that comes from equipment.</summary>
    const string OfEquipment = "1";
    const int MostLookedAt = 4;

    CommonImage _StyleIcon;
    SkillSlot _AcSkill1, _AcSkill2, _EqSkill, _StyleSkill;
    SceneObject _IconFrame, _Next;

    public CommonImage StyleIcon => _StyleIcon;
    public BattleStyle _battleStyle { get; private set; }
    SkillSlot[] slots = [];

    public void SetIcon(string charaId, string styleId, string imageId, BattleStyle battleStyle, List<SkillEntity.SkillInfo> skillList)
    {
        _battleStyle = battleStyle;
        Object.State = $"colour{battleStyle.battleParamater.styleTypeId}";
        _StyleIcon.SetImage((int)FileType.Unit, imageId, charaId, FileConstants.FILE_OPTION_S, true);
        slots = [_AcSkill1, _AcSkill2, _EqSkill, _StyleSkill];
        var most = ApiCommonDto.userQuestStartInfo!.party_info.total_mp.ToInt();
        foreach (var (i, skill) in skillList.Take(MostLookedAt).Index())
            SlotOf(i, skill, styleId)?.Fill(skill, most);
        for (var i = 0; i < slots.Length; i++)
            BattleView.Instance._ReserveObjList.Add(new(this, i + 1, slots[i].SkillId, slots[i].Object));
    }

    /// <summary>Returns the slot of a skill: two are for the Style's own, one for equipment, one for a skill taken over from another Style.</summary>
    SkillSlot? SlotOf(int place, SkillEntity.SkillInfo skill, string styleId) =>
        skill.open_flag != "1" ? null
        : skill.skill_org_id == OfEquipment ? _EqSkill
        : skill.skill_org_id != styleId ? _StyleSkill
        : place switch { 0 => _AcSkill1, 1 => _AcSkill2, _ => null };

    public IReadOnlyList<SkillSlot> Slots => slots;

    SkillSlot? Slot(int skillNo) => slots.ElementAtOrDefault(skillNo - 1);

    public void OnSkillReserve(int skillNo)
    {
        if (!BattleView.Instance.HasBegun || !_battleStyle.InBattle || !ClickManager.TryTap() || !IsUsable(skillNo)) return;
        BattleView.Instance.SkillReserve(BattleView.Instance._ReserveObjList.Find(slot => slot.battleStyleSkill == this && slot.skillNo == skillNo)!);
        if (BattleSceneManager.IsTutorial) BattleSceneManager.Instance.ContinueAfterSkill();
    }

    public void UpdateReserveText(int skillNo, int reserveNo) => Slot(skillNo)?.DisplayReserveNo(reserveNo);

    /// <summary>The slot that shows a skill; 0 if none does.</summary>
    public int GetSkillNo(string skillId) => Array.FindLastIndex(slots, slot => slot.SkillId == skillId) + 1;

    /// <param name="skillKey">The skill's place in the member's list.</param>
    public int GetSkillNo(int skillKey) => _battleStyle.skillList.ElementAtOrDefault(skillKey) is { } skill ? GetSkillNo(skill.skill_id) : 0;

    /// <summary>Whether the skill can be reserved.</summary>
    public bool IsUsable(int skillNo) => Slot(skillNo) is { Usable: true };

    /// <summary>Whether the skill can be used at once.</summary>
    public bool IsSkillState(int skillNo) => Slot(skillNo)?.Ready(BattleUIView.Instance._partyMpInfo.mpIntTotal) == true;

    public void OnSkill(int skillNo) => Slot(skillNo)?.StartCooldown();

    /// <summary>Makes a skill ready again, whatever is left of its cooldown.</summary>
    public void SkillWaitTimeFinish(int skillNo) => Slot(skillNo)?.EndCooldown();

    /// <summary>Called when the member has fallen, or was revived. Then all skills are ready.</summary>
    public void SetAlive(bool isActive)
    {
        if (!isActive) DropReserves();
        _StyleIcon.Object.Grey = !isActive;
        foreach (var slot in slots) slot.SetAlive(isActive);
    }

    public void DropReserves()
    {
        foreach (var slot in slots) BattleView.Instance.SkillReserveDelete(slot.Object.InstanceId);
    }

    /// <summary>The brighter the frame of the portrait, the more skill points the troupe has.</summary>
    public void MpFrame(float mpRate)
    {
        _IconFrame.Alpha = mpRate;
        foreach (var slot in slots) slot.ApplyPoints(BattleUIView.Instance._partyMpInfo.mpIntTotal);
    }

    /// <summary>Marks each skill with the ailment that keeps the member from using it.</summary>
    public void ShowAilments()
    {
        foreach (var (i, slot) in slots.Index()) slot.BlockBy(_battleStyle.FindBlockingAilment(true, i + 1, true));
    }

    public void SkillBreakActive(string skillId, bool isActive)
    {
        if (Slot(GetSkillNo(skillId)) is not { } slot) return;
        slot.Shown = isActive;
        if (!isActive) BattleView.Instance.SkillReserveDelete(slot.Object.InstanceId);
    }

    /// <summary>Marks the member as the next to act.</summary>
    public void ShowNext(bool now) => _Next.Shown = now;
}
