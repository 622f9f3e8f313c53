namespace MirelQuorin;

/// <summary>Answers that belong to no part of the game alone. The game knows them as those of <c>ApiCommonDto</c>.</summary>
public abstract class ApiRecords
{
    /// <summary>The answer of every call. <see cref="data"/> is the JSON text of the call's own record.</summary>
    public class ResultInfo
    {
        public string error_code;
        public string error_msg;
        public string data;
        public string store_url;
    }

    /// <summary>The record of calls that answer nothing but the player's header.</summary>
    public class BaseInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public string result;
        public string message;
    }

    /// <summary>What has become of a call whose answer never came.</summary>
    public class CallOutcome
    {
        public string api_name;
        public string user_id;

        /// <summary>The whole answer.</summary>
        public string answer;

        /// <summary>What it has brought.</summary>
        public List<RewardEntity.RewardInfo> reward_list;

        /// <summary>"1": some of it lies in the present box.</summary>
        public string present_flag;

        /// <summary>What a fight had cost that nobody has entered, and what was given back; nothing for all other calls.</summary>
        public List<RewardEntity.RewardInfo>? return_list;
    }

    public class UserPaymentLog
    {
        public string api_name;
        public string user_id;
        public List<PaymentLogInfo> payment_list;
    }

    /// <summary>One purchase, as it is shown.</summary>
    public class PaymentLogInfo
    {
        public string payment_date;
        public string platform_name;
        public string price;
        public string item_name;
    }
}
