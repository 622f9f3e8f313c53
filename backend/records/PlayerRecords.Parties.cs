namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public List<UserPartyDto.PartyInfo> Parties() => [.. player.Parties.Select((_, index) => Party(index))];

    public UserPartyDto.PartyInfo Party(int index)
    {
        var party = player.Parties[index];
        var formation = _master.Formations[party.Formation];
        var members = party.Styles.Select(id => player.Styles.Find(style => style.Id == id && style.Copy == "0")).ToList();
        var infos = members.Select(member => member == null ? null : Describe(member)).ToList();
        return new()
        {
            party_id = Text(index + 1),
            formation_id = formation.formation_id,
            formation_name = formation.formation_name,
            total_score = Text(infos.Sum(info => info == null ? 0 : int.Parse(info.total_score))),
            total_mp = Text(infos.Sum(info => info == null ? 0 : int.Parse(info.total_mp))),
            total_agi = infos.Sum(info => info?.total_param_info.agi ?? 0),
            party_style_list = [.. infos.Select((info, place) => Member(info, formation, place))],
            friend_style_list = [],
        };
    }

    UserPartyDto.PartyStyleInfo Member(StyleEntity.StyleInfo? style, Formation formation, int place) => new()
    {
        user_id = player.UserId,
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
                style_role_id = effect.style_role_id,
                effect_type_id = effect.effect_type_id,
                effect_param = effect.effect_param,
                desription = Words(effect),
            },
        ],
    };

    public List<UserPartyDto.FormationInfo> Formations() =>
    [
        .. from formation in _master.Formations
        select new UserPartyDto.FormationInfo
        {
            formation_id = formation.formation_id,
            formation_name = formation.formation_name,
            description = formation.description,
            open_flag = Flag(player.Formations.Contains(formation.formation_id)),
            formation_role_list =
            [
                .. from effect in formation.effects
                where effect.style_role_id != FormationEffect.EveryRole
                select new UserPartyDto.FormationRoleInfo { style_role_name = SkillWords.Role(effect.style_role_id), description = Words(effect) },
            ],
            formation_no_list = [.. formation.pos_no.Select((cell, place) => new UserPartyDto.FormationNoInfo { pos_id = Text(place + 1), pos_no = Text(cell) })],
            formation_pos_list =
            [
                .. formation.pos_no.Select((cell, place) => new UserPartyDto.FormationPosInfo
                {
                    pos_id = Text(place + 1),
                    description = string.Join('\n', formation.effects.Where(effect => effect.pos_no.Contains(cell)).Select(Words)),
                }),
            ],
        },
    ];

    string Words(FormationEffect effect) => _words.Describe(effect.effect_type_id, effect.effect_param);
}
