namespace MirelQuorin;

/// <summary>Answers that don't belong to a single part of the game. The game uses them through <c>ApiCommonDto</c>.</summary>
public abstract class ApiRecords
{
    /// <summary>The envelope of every answer. <see cref="data"/> is the JSON text of the call's own record.</summary>
    public class ResultInfo
    {
        public string error_code;
        public string error_msg;
        public string data;
        public string store_url;
    }

    /// <summary>The answer of calls that return nothing but the player's header.</summary>
    public class BaseInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public string result;
        public string message;
    }

    /// <summary>The result of a call whose answer never came.</summary>
    public class CallOutcome
    {
        public string api_name;
        public string user_id;

        /// <summary>The whole answer.</summary>
        public string answer;

        /// <summary>What the player has gained by the call.</summary>
        public List<RewardEntity.RewardInfo> reward_list;

        /// <summary>"1" if some of it is in the present box.</summary>
        public string present_flag;

        /// <summary>The cost of a fight that the player never entered, which was given back; null for all other calls.</summary>
        public List<RewardEntity.RewardInfo>? return_list;
    }

    public class UserPaymentLog
    {
        public string api_name;
        public string user_id;
        public List<PaymentLogInfo> payment_list;
    }

    /// <summary>One purchase in the list of payments.</summary>
    public class PaymentLogInfo
    {
        public string payment_date;
        public string platform_name;
        public string price;
        public string item_name;
    }
}
