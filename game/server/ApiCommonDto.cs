namespace MirelQuorin;

/// <summary>What the client knows of its session. It lives as long as the process.</summary>
public static partial class ApiCommonDto
{
    /// <summary>The answer of every call. <see cref="data"/> is the JSON text of the call's own record.</summary>
    public class ResultInfo
    {
        public string error_code;
        public string error_msg;
        public string data;
        public string store_url;
    }

    /// <summary>When the title's start button was pressed, as "yyyyMMddHHmmss".</summary>
    public static string sessionTime = "";

    /// <summary>When the content list arrived, as "yyyyMMddHHmm": part of every content address.</summary>
    public static string contentsTime = "";
}
