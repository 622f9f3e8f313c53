/*
 * Records for what the client downloads: one describes the content files, the other carries the
 * game's lists themselves. The help texts are nested, with types that hold their entries. Nothing
 * here loads or stores anything.
 */
namespace MirelQuorin;

public static class UserDownloadDto
{
    public class DownloadContentsInfo
    {
        public string api_name;
        public string user_id;
        public string apply_flag;
        public string style_type_rate;
        public string revolution_flag;
        public string style_skill_flag;

        /// <summary>The names of the characters, by their ids.</summary>
        public Dictionary<string, string> chara_names = [];
        public List<int> file_type_list;
        public int load_count;
        public string file_size;
        public string contents_count;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }

    /// <summary>The large lists, which the client stores as files.</summary>
    public class DownloadDataInfo
    {
        public string api_name;
        public string user_id;
        public List<StyleEntity.CharaInfo> chara_list;
        public List<StyleEntity.StyleInfo> style_list;
        public List<EquipmentEntity.EqInfo> eq_list;
        /// <summary>
        /// The three lists with the user_ prefix have the same element types as those above, so the
        /// compiler won't notice if they are swapped.
        /// </summary>
        public List<StyleEntity.CharaInfo> user_chara_list;
        public List<StyleEntity.StyleInfo> user_style_list;
        public List<EquipmentEntity.EqInfo> user_eq_list;
        public List<HelpTypeInfo> help_type_list;
    }

    public class HelpTypeInfo
    {
        public string help_type_id;
        public string help_type_name;
        public List<HelpInfo> help_list;
    }

    public class HelpInfo
    {
        public string help_id;
        public string help_type_id;
        public string help_name;
        public string description;
    }
}
