/*
 * Presents the character of a training event as if he were a Style, and his teachers as if they
 * were friends. Trainee reads the progress from the TrainingBook and fills a StyleInfo by hand,
 * since he isn't among the player's own Styles. Teachers builds on that record and puts the same
 * object into the entry of each teacher.
 */
namespace MirelQuorin.Backend;

// Events that train a character with three teachers.
public sealed partial class PlayerRecords
{
    /// <summary>Describes the character whom an event trains, as he is now or at the end of the training. Returns null if there is none.</summary>
    public StyleEntity.StyleInfo? Trainee(string group, bool atEnd = false)
    {
        if (new TrainingBook(context, player).Find(group) is not { } training) return null;
        var (trainee, level) = (training.Trainee, training.Level);
        // At the end of the training the level is the highest one, and the experience fields below
        // are 0 because nothing is left to gain. The skills are described at this level too.
        var lv = atEnd ? trainee.max_lv : level.Level;
        var stats = new StyleEntity.BaseParamInfo();
        training.Fill(stats, atEnd);
        var info = new StyleEntity.StyleInfo
        {
            chara_id = CommonConstants.CHARA_FF_MONSTER,
            style_id = trainee.StyleId,
            user_style_id = "0",
            image_id = trainee.StyleId,
            style_type_id = trainee.style_type_id,
            style_role_id = trainee.style_role_id,
            rarity = training.Rarity,
            base_rarity = (int)RarityType.R,
            max_rarity = Text((int)RarityType.R + trainee.star_lv.Count),
            style_name = trainee.style_name,
            chara_name = trainee.chara_name,
            lv = Text(lv),
            max_lv = Text(trainee.max_lv),
            comp_lv = Text(trainee.max_lv),
            exp = atEnd ? 0 : level.Exp,
            need_exp = atEnd ? 0 : level.Need,
            total_exp = atEnd ? 0 : training.Total,
            gift_lv = "0",
            total_mp = Text(trainee.total_mp),
            base_param_info = stats,
            gift_item_list = [],
            first_text = "",
            story_text = "",
            story_id = "",
            grow_flag = "1",
            skill_flag = "0",
            revo_flag = "0",
            skill_list = trainee.skill_ids.ConvertAll(id => masterRecords.Describe(master.Skills[id], lv, 1)),
        };
        // The skills come from the master data without an owner, so they are tied to the trainee's
        // own style_id here.
        foreach (var skill in info.skill_list) skill.style_id = skill.skill_org_id = info.style_id;
        // Total reads the finished record, and the score is computed from its result, so both must
        // follow the initializer. He has no character record and no equipment to add.
        info.total_param_info = StyleStats.Total(info, null, [], master.Rules.style_type_rate);
        info.total_score = Text(StyleStats.Score(info.total_param_info));
        return info;
    }

    /// <summary>The support page shows him once for each of his teachers.</summary>
    List<UserInfoEntity.FriendInfo> Teachers(string group)
    {
        // A pupil was found, so the second search for the same group below finds the training as
        // well.
        if (Trainee(group) is not { } pupil) return [];
        // The id of the teacher's character stands in for a user id. Each teacher needs at least
        // one Style in the master data, or First throws.
        return new TrainingBook(context, player).Find(group)!.Teachers.ConvertAll(teacher => new UserInfoEntity.FriendInfo
        {
            user_id = teacher,
            status = (int)FriendStatus.NONE,
            user_name = $"先生：{master.Characters[teacher].chara_name}",
            player_lv = pupil.lv,
            icon_chara_id = teacher,
            icon_style_id = master.Styles.First(style => style.chara_id == teacher).style_id,
            friend_chara_id = pupil.chara_id,
            friend_style_id = pupil.style_id,
            tutorial_flag = "1",
            style_info = pupil,
            eq_list = [],
        });
    }
}
