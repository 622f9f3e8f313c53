/*
 * Describes parties and formations, and computes the power recommended for a level. A member's
 * index in the list is his place in the formation, which leads to his cell through pos_no, and the
 * cell decides which effects reach him. So a party must not have more members than its formation
 * has cells.
 */
namespace MirelQuorin.Backend;

public sealed partial class MasterRecords
{
    /// <summary>Describes a party: five positions of a formation, some of which may be empty.</summary>
    public UserPartyDto.PartyInfo Describe(string id, Formation formation, string user, List<StyleEntity.StyleInfo?> members) => new()
    {
        party_id = id,
        formation_id = formation.formation_id,
        formation_name = formation.formation_name,
        total_score = Text(members.Sum(style => style == null ? 0 : int.Parse(style.total_score))),
        total_mp = Text(members.Sum(style => style == null ? 0 : int.Parse(style.total_mp))),
        total_agi = members.Sum(style => style?.total_param_info.agi ?? 0),
        party_style_list = [.. members.Select((style, place) => Describe(style, formation, place, user))],
        friend_style_list = [],
    };

    /// <summary>
    /// An empty position still gets an entry, with "0" for its ids and level, which FightRecords
    /// recognizes and skips. pos_id is the place counted from 1, pos_no the cell: if the second
    /// cell of the formation is 5, place 1 gives "2" and "5".
    /// </summary>
    UserPartyDto.PartyStyleInfo Describe(StyleEntity.StyleInfo? style, Formation formation, int place, string user) => new()
    {
        user_id = user,
        pos_id = Text(place + 1),
        pos_no = Text(formation.pos_no[place]),
        chara_id = style?.chara_id ?? "0",
        style_id = style?.style_id ?? "0",
        image_id = style?.image_id ?? "0",
        style_lv = style?.lv ?? "0",
        boss_flag = "0",
        size = "1",
        party_effect_list =
        [
            .. from effect in formation.effects
            where effect.pos_no.Contains(formation.pos_no[place])
            select new UserPartyDto.PartyEffectInfo
            {
                // Chosen by cell alone. The role isn't compared with that of the Style, only sent
                // along.
                style_role_id = effect.style_role_id,
                effect_type_id = effect.effect_type_id,
                effect_param = effect.effect_param,
                desription = DescribeEffect(effect),
            },
        ],
    };

    /// <summary>
    /// Shows the same effects twice: by role, and by position with one line for each effect that
    /// covers the cell.
    /// </summary>
    public UserPartyDto.FormationInfo Describe(Formation formation, bool open) => new()
    {
        formation_id = formation.formation_id,
        formation_name = formation.formation_name,
        description = formation.description,
        open_flag = Flag(open),
        formation_role_list =
        [
            .. from effect in formation.effects
            where effect.style_role_id != UserPartyDto.PartyEffectInfo.EveryRole
            select new UserPartyDto.FormationRoleInfo
            {
                // Effects for every role are left out here, but the texts of the positions contain
                // them.
                style_role_name = SkillTexts.Role(effect.style_role_id), description = DescribeEffect(effect),
            },
        ],
        formation_no_list =
        [
            .. formation.pos_no.Select((cell, place) => new UserPartyDto.FormationNoInfo { pos_id = Text(place + 1), pos_no = Text(cell) }),
        ],
        formation_pos_list =
        [
            .. formation.pos_no.Select((cell, place) => new UserPartyDto.FormationPosInfo
            {
                pos_id = Text(place + 1),
                description = string.Join('\n', formation.effects.Where(effect => effect.pos_no.Contains(cell)).Select(DescribeEffect)),
            }),
        ],
    };

    /// <summary>Returns the power that is recommended for a party of this level. It is lower for the first levels, when parties aren't complete yet.</summary>
    public int PartyScore(int level)
    {
        if (scores.TryGetValue(level, out var known)) return known;
        // Five times the average score of all Styles at this level, each taken at rarity R and
        // without equipment. The factor is capped at 1: an average of 1000 gives 3000 for a factor
        // of 0.6, and 5000 for 1.3.
        return scores[level] = (int)(5 * Math.Min(1, master.Rules.recommended_power.FactorAt(level)) * master.Styles.Average(style =>
        {
            var info = Describe(style, level, master.Rarities[(int)RarityType.R]);
            FillTotals(info, null, []);
            return int.Parse(info.total_score);
        }));
    }

    /// <summary>
    /// Results of PartyScore by level, because each one needs a description of every Style.
    /// </summary>
    readonly Dictionary<int, int> scores = [];

    string DescribeEffect(FormationEffect effect) => master.SkillTexts.Describe(effect.effect_type_id, effect.effect_param);
}
