namespace MirelQuorin;

public static class UserDeviceDto
{
    public class UserDeviceInfo
    {
        public string api_name;
        public string user_id;
        public string user_name;
        public string apply_flag;
        public string serial_flag;
        public string user_data_flag;
        public string tutorial_flag;
        public string trancefar_id;
        public string pass;
    }

    /// <summary>Where the player goes on after the title.</summary>
    public class GameStartInfo
    {
        public string api_name;
        public string user_id;
        public string tutorial_flag;
        public int tutorial_id;
        public string story_id;

        /// <summary>What has become of a fight in which the game was closed, or nothing.</summary>
        public string? message;
    }

    /// <summary>The account that a transfer code led to.</summary>
    public class DataCopyInfo
    {
        public string api_name;
        public string user_id;
        public string user_data_flag;
        public string tutorial_flag;
        public string trancefar_id;
        public string pass;
    }
}
