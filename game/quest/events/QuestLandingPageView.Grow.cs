/*
 * Fills the column for an event that raises one Style, from its buttons and chance sign to the
 * character rig, level gauge, skills and parameters. SetEventTypeView calls SetGrowView for GROW
 * events, after the shared parts of the page. The values come from Info, whose style_info_grow
 * must be set by then; the archive supplies only pictures and may be null.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

// The layout for events in which a Style is raised.
public sealed partial class QuestLandingPageView
{
    Image _QuestGrowButton, _GachaButton, _Rarity;
    SceneObject _ShopButtonS, _ChanceGroup;
    Figure _CharaRig;
    Gauge _NextExpGauge;
    Label _NextExp, _MaxLv, _Lv;
    List<QuestEventCharaParam> _ParamList;
    CommonImage _ChanceItem;
    List<SceneObject> _ChanceIconList;
    List<StyleSkillPanel> _SkillList;

    /// <summary>
    /// Null, empty and "0" count alike as no gacha. OnButtonGacha uses the same test before it
    /// hands the group on.
    /// </summary>
    static bool HasGacha => Info.gacha_group_id is not (null or "" or "0");

    void SetGrowView(Archive? archive)
    {
        _EventType3.Show();
        var style = Info.style_info_grow!;
        if (!EventPicture.Show(_QuestGrowButton, archive, Group + FILE_OPTION_BTN_QUEST)) Log.Info($"{Group}_btn_questない");
        if (!EventPicture.Show(_Rarity, archive, $"{Group}_rarity_{style.rarity}")) Log.Info($"{Group}_rarity_{style.rarity}ない");
        _ShopButtonS.Shown = Info.exchange_flag == "1";
        _GachaButton.Object.Parent!.Shown = HasGacha;
        if (HasGacha && !EventPicture.Show(_GachaButton, archive, Group + FILE_OPTION_BTN_GACHA)) Log.Info($"{Group}_btn_gachaない");
        Enable(_QuestGrowButton, Info.quest_open_flag == "1");

        ShowChance(_ChanceGroup, _ChanceIconList, Info.chance_type_quest_id);
        _ChanceItem.Shown = Info.chance_type_quest_id is 1 or 2;
        if (_ChanceItem.Shown) _ChanceItem.SetImage((int)FileType.Item, Info.chance_item_id, $"{(int)ItemType.EVENT_SP}", FILE_OPTION_S, true);

        _CharaRig.Load(style.image_id, style.chara_id, worn =>
        {
            _CharaRig.Enabled = worn;
            if (!worn) Log.Info($"{style.style_id}のリグがない");
        });
        // With exp 30 and need_exp 70 the whole is 100, so the label reads 70 and the gauge stands
        // at 0.3. A whole below 1 would mean dividing by zero, and gives "-" with a full gauge
        // instead.
        var whole = style.exp + style.need_exp;
        (_NextExp.Text, _NextExpGauge.Fill) = whole < 1 ? ("-", 1) : ($"{style.need_exp:#,0}", (float)style.exp / whole);
        (_Lv.Text, _MaxLv.Text) = (style.lv, "/ " + style.max_lv);
        // The number of panels is fixed: with three panels and two skills the third is hidden, and
        // skills beyond the last panel are left out.
        for (var i = 0; i < _SkillList.Count; i++)
        {
            _SkillList[i].Shown = i < style.skill_list.Count;
            if (_SkillList[i].Shown) _SkillList[i].Init(style.skill_list[i], true);
        }
        foreach (var row in _ParamList)
        {
            // A row without an entry in lesson_names is hidden and not filled, so style_info_max
            // is needed only when a row matches.
            row.Object.Shown = Info.lesson_names.TryGetValue(row.Field, out var name);
            if (row.Object.Shown) row.Init(name!, style.base_param_info, Info.style_info_max!.base_param_info);
        }
    }
}
