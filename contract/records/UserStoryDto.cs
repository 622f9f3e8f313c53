/*
 * Carries the answer for one story, with the same next_map_flag and next_map_text pair as a quest
 * result, so both can be handled alike.
 */
namespace MirelQuorin;

public static class UserStoryDto
{
    public class UserStoryInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public string story_id;
        public int file_type_id;
        public string sub_folder;
        public string aduld_flag;
        public string sound_flag;
        public string next_map_flag;
        public string next_map_text;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }
}
