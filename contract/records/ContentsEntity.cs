namespace MirelQuorin;

public static class ContentsEntity
{
    /// <summary>A content file that the client can download.</summary>
    public class ContentsInfo
    {
        public int file_type_id;
        public string release_id;

        /// <summary>The readable name, for logs and error messages.</summary>
        public string org_name;
        public string file_name;

        /// <summary>Folder below the download root, ending in "/".</summary>
        public string directory;
        public string file_path;
        public string file_url;

        /// <summary>MD5 of the file in 32 upper-case digits.</summary>
        public string file_hash;
        public string file_size;
    }

    /// <summary>The two files of a cue sheet.</summary>
    public class SoundInfo
    {
        public string sheet_name;
        public string acb_path;
        public string awb_path;
        public ContentsInfo acbContentsInfo;
        public ContentsInfo awbContentsInfo;
    }
}
