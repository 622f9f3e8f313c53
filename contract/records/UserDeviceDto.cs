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

    /// <summary>Where the game continues after the title.</summary>
    public class GameStartInfo
    {
        public string api_name;
        public string user_id;
        public string tutorial_flag;
        public int tutorial_id;
        public string story_id;

        /// <summary>A message about a fight during which the game was closed; empty if there was none.</summary>
        public string? message;
    }

    /// <summary>The account that was found with a transfer code.</summary>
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
