/*
 * Derives server addresses, the adult edition check and the DMM login settings from the static
 * values that ApplyOption can change. The methods read Environment, PlatformId and AppId at the
 * time of the call, so a result obtained before the start options are applied may differ from a
 * later one.
 */
namespace MirelQuorin;

/// <summary>The environment, storefront and edition of this build, and the addresses that follow from them.</summary>
public sealed partial class EnvironmentManager : SingletonComponentFast<EnvironmentManager>
{
    public const string PROTOCOL_SSL = "https://";
    public const string PROJECT_NAME = ApiConstants.PROJECT_NAME;
    public const string END_POINT = ApiConstants.END_POINT;

    /// <summary>
    /// The hosts of all three environments are read once, when the class is initialised. Domain()
    /// then only selects among them, so it follows a changed Environment.
    /// </summary>
    public static readonly string DomainProduction = BuildSettings.Current.Hosts[EnvType.Production].Game;
    public static readonly string DomainDevelopment = BuildSettings.Current.Hosts[EnvType.Development].Game;
    public static readonly string DomainLocal = BuildSettings.Current.Hosts[EnvType.Local].Game;
    public static readonly string CdnProduction = BuildSettings.Current.Hosts[EnvType.Production].Content;
    public static readonly string CdnDevelopment = BuildSettings.Current.Hosts[EnvType.Development].Content;
    public static readonly string CdnLocal = BuildSettings.Current.Hosts[EnvType.Local].Content;

    public static readonly List<ApplicationId> AdultAppIds =
    [
        ApplicationId.Niji_R18, ApplicationId.Niji_Sandbox, ApplicationId.DMM_Sandbox, ApplicationId.DMM_PC_R18, ApplicationId.DMM_AND_R18,
    ];

    /// <summary>The page on which Niji sells coins; known once that storefront is set up.</summary>
    public static string CoinPaymentUrl = "";

    /// <summary>
    /// The pattern "DMM or Niji" is tested as a whole before the list, so both storefronts need a
    /// listed id. DMM with 604687 is adult, DMM with 645197 isn't, and other platforms never are.
    /// </summary>
    public static bool IsAdult() => PlatformId is PlatformType.DMM or PlatformType.Niji && AdultAppIds.Contains(AppId);

    public static string Domain() => Environment switch
    {
        EnvType.Production => PROTOCOL_SSL + DomainProduction,
        EnvType.Development => PROTOCOL_SSL + DomainDevelopment,
        EnvType.Local => PROTOCOL_SSL + DomainLocal,
        _ => "",
    };

    public static string ApiURI(string endPoint) => $"{Domain()}/{PROJECT_NAME}/{endPoint}";

    public static string AndroidPaymentURI(string method) => $"{Domain()}/{PROJECT_NAME}/DmmApi/{method}/";

    /// <summary>
    /// Returns the enum value, not text: 578 gives Niji_NORMAL, while an undefined number such as 1
    /// gives None.
    /// </summary>
    public static ApplicationId AppIdToString(int appId) =>
        Enum.IsDefined((ApplicationId)appId) ? (ApplicationId)appId : ApplicationId.None;

    /// <summary>Returns the settings for the login at DMM. Outside production they lead to the storefront's sandbox.</summary>
    public static DmmEntity.OlgSetting OlgSetting()
    {
        var production = Environment == EnvType.Production;
        // Development and Local share the "Other" credentials. The app id below follows the same
        // switch and not AppId, so an "app-id" option doesn't change this login. It is passed as
        // digits, for example "645197" in production.
        var credentials = BuildSettings.Current.Dmm[production ? "Production" : "Other"];
        return new()
        {
            clientId = credentials.ClientId,
            clientSecret = credentials.ClientSecret,
            secretKey = credentials.SecretKey,
            redirect = production ? "mirelquori://auth" : "mirelquorin://auth",
            gameserverUrl = ApiURI("DmmApi/dmm_ios"),
            consumerKey = credentials.ConsumerKey,
            consumerSecret = credentials.ConsumerSecret,
            appId = ((int)(production ? ApplicationId.DMM_PC_NORMAL : ApplicationId.DMM_Sandbox_NORMAL)).ToString(),
        };
    }
}
