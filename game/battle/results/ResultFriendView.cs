/*
 * Fills a card with the lent member's level, stats, equipment and skills, all taken from
 * friend_info in the quest-end reply. From there OnApply posts a friend request, while declining
 * leaves the battle at once; OnApplyComplete leaves it too.
 */
namespace MirelQuorin;

/// <summary>Lets the player send a friend request to the one who lent a member.</summary>
public sealed class ResultFriendView : SingletonComponentFast<ResultFriendView>
{
    Label _PlayerLv, _UserName, _StyleName, _StyleLv, _TotalScore, _Hp, _Atk, _Def, _Skt, _Agi;
    CommonImage _StyleIcon, _WeaponIcon, _ProtectorIcon;
    List<CommonImage> _AccIconList = [];
    Template _SkillIcon;

    public void Init()
    {
        // The reply must contain friend_info here, because its fields are read without a null
        // check.
        var friend = ApiCommonDto.userQuestEndInfo!.friend_info!;
        var style = friend.style_info;
        (_PlayerLv.Text, _UserName.Text) = (friend.player_lv, friend.user_name);
        _StyleIcon.SetImage((int)FileType.Unit, style.style_id, style.chara_id, FileConstants.FILE_OPTION_XS, true);
        (_StyleName.Text, _StyleLv.Text, _TotalScore.Text) = (style.style_name, $"<size=25>Lv.</size>{style.lv}", style.total_score.WithCommasOrDash());
        // Labels and stats are paired by position, so the order of this array must match
        // Stat.Whole.
        foreach (var (label, stat) in new[] { _Hp, _Atk, _Def, _Skt, _Agi }.Zip(Stat.Whole))
            label.Text = StatLabel.TextOf(stat, stat.Read(style.total_param_info));

        // Counts only what is neither weapon nor protector. For weapon, accessory, protector,
        // accessory the accessories get icons 0 and 1. If there are more than icons, the lookup
        // gives null and the extra ones are skipped.
        var accessories = 0;
        foreach (var eq in friend.eq_list)
            (eq.eq_type_id switch
            {
                (int)EqType.WEAPON => _WeaponIcon,
                (int)EqType.PROTECTOR => _ProtectorIcon,
                _ => _AccIconList.ElementAtOrDefault(accessories++),
            })?.SetImage((int)FileType.Equipment, eq.image_id, $"{eq.eq_type_id}", FileConstants.FILE_OPTION_SS, true);

        _SkillIcon.Fill<CommonImage, SkillEntity.SkillInfo>(style.skill_list.Where(skill => skill.open_flag == "1"), (icon, skill) =>
        {
            icon.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
            icon.SetLevelMesh($"<size=20>Lv.</size>{skill.skill_lv}");
        });
    }

    public void OnApply()
    {
        if (ClickManager.TryTap())
            UserFriendUpdateApi.Instance.PostData(ApiCommonDto.userQuestEndInfo!.friend_info!.user_id, $"{(int)FriendUpdateType.REQUEST}");
    }

    public void OnApplyComplete() => BattleSceneManager.Instance.Leave();

    public void OnCnacel()
    {
        if (ClickManager.TryTap()) BattleSceneManager.Instance.Leave();
    }
}
