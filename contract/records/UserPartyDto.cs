/*
 * Describes parties and the formations that they stand in. A PartyInfo refers to its formation by
 * formation_id, and each PartyStyleInfo to its position by pos_id, which also keys the cells and
 * descriptions in a FormationInfo. UserPartyInfo has all parties with the lists to choose from,
 * while UserPartyInfoUpdate has just one party.
 */
namespace MirelQuorin;

public static class UserPartyDto
{
    public class UserPartyInfo
    {
        public string api_name;
        public UserInfoEntity.UserInfo user_info;
        public List<PartyInfo> party_list;
        public List<FormationInfo> formation_list;
        public List<StyleEntity.CharaInfo> chara_list;
        public List<StyleEntity.StyleInfo> style_list;
        public List<EquipmentEntity.EqInfo> eq_list;
    }

    public class UserPartyInfoUpdate
    {
        public string api_name;
        public UserInfoEntity.UserInfo user_info;
        public PartyInfo party_info;
    }

    public class PartyInfo
    {
        public string party_id;
        public string formation_id;
        public string formation_name;
        /// <summary>
        /// The score and the mp are texts but total_agi is an int, so only the last can be used in
        /// sums without parsing.
        /// </summary>
        public string total_score;
        public string total_mp;
        public int total_agi;
        public List<PartyStyleInfo> party_style_list;
        public List<UserInfoEntity.FriendInfo> friend_style_list;
    }

    /// <summary>A position in a party or in a wave of enemies, and the fighter there.</summary>
    public class PartyStyleInfo
    {
        public string user_id;
        public string pos_id;

        /// <summary>The cell on the field, from 1 to 9.</summary>
        public string pos_no;
        public string chara_id;
        public string style_id;
        public string image_id;
        public string style_lv;
        public string boss_flag;

        /// <summary>The scale of the figure.</summary>
        public string size;
        public List<PartyEffectInfo> party_effect_list;
    }

    /// <summary>What a position gives to a fighter with the right role.</summary>
    public class PartyEffectInfo
    {
        /// <summary>
        /// The style_role_id of an effect that suits any role. Test for it before comparing roles,
        /// or such effects would be missed. As a const it belongs to the type and isn't part of the
        /// JSON.
        /// </summary>
        public const int EveryRole = 9;

        public int style_role_id;
        public int effect_type_id;
        public int effect_param;
        public string desription;
    }

    public class FormationInfo
    {
        public string formation_id;
        public string formation_name;
        public string description;
        public string open_flag;
        public List<FormationRoleInfo> formation_role_list;
        public List<FormationNoInfo> formation_no_list;
        public List<FormationPosInfo> formation_pos_list;
    }

    public class FormationRoleInfo
    {
        public string style_role_name;
        public string description;
    }

    /// <summary>
    /// Puts a position on a cell: with pos_id "2" and pos_no "5", position 2 stands on cell 5.
    /// </summary>
    public class FormationNoInfo
    {
        public string pos_id;
        public string pos_no;
    }

    public class FormationPosInfo
    {
        public string pos_id;
        public string description;
    }
}
