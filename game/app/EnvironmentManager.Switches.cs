/*
 * Holds the environment, platform, player type, device type and app id that the rest of the class
 * reads. They start with the values of BuildSettings.Current, and ApplyOption overwrites them one
 * option at a time. Options aren't independent, so the order of the calls matters.
 */
namespace MirelQuorin;

public sealed partial class EnvironmentManager
{
    /// <summary>The app id of the storefront; DMM and Niji have one for each edition.</summary>
    public enum ApplicationId
    {
        None = 0,
        DMM_PC_NORMAL = 645197,
        DMM_AND_NORMAL = 630152,
        DMM_PC_R18 = 604687,
        DMM_AND_R18 = 699895,
        DMM_Sandbox_NORMAL = 716806,
        DMM_Sandbox = 284302,
        Apple = 2,
        Google = 3,
        Mobage = 4,
        Hangame = 5,
        Niji_Sandbox = 770,
        Niji_R18 = 580,
        Niji_NORMAL = 578,
    }

    public static EnvType Environment = BuildSettings.Current.Environment;
    public static PlatformType PlatformId = BuildSettings.Current.Platform;
    public static PlayerType PlayerType = BuildSettings.Current.PlayerType;
    public static DeviceType DeviceTypeId = BuildSettings.Current.DeviceType;
    public static ApplicationId AppId = BuildSettings.Current.AppId;

    /// <summary>
    /// Replaces a value of the build with a start option: "environment", "platform", "player-type", "device-type" or "app-id". Called only while the
    /// program starts; afterwards these values never change.
    /// </summary>
    public static void ApplyOption(string option, string value)
    {
        switch (option)
        {
            case "environment": Environment = Read<EnvType>(); break;
            case "player-type": PlayerType = Read<PlayerType>(); break;
            case "device-type": DeviceTypeId = Read<DeviceType>(); break;
            case "app-id": AppId = Read<ApplicationId>(); break;
            // Also replaces the app id, so "app-id" must come after "platform" to have an effect,
            // and "environment" before it. For DMM, Production gives 645197 and other environments
            // give 716806. Platforms other than DMM and Niji take the id of the same name, and
            // Enum.Parse throws if there is none.
            case "platform":
                PlatformId = Read<PlatformType>();
                AppId = PlatformId switch
                {
                    PlatformType.DMM => Environment == EnvType.Production ? ApplicationId.DMM_PC_NORMAL : ApplicationId.DMM_Sandbox_NORMAL,
                    PlatformType.Niji => ApplicationId.Niji_NORMAL,
                    _ => Enum.Parse<ApplicationId>(PlatformId.ToString()),
                };
                break;
            default: throw new ArgumentException($"There is no start option {option}.");
        }

        // Ignores case and also accepts numbers: "niji_r18" and "580" give the same id. TryParse
        // alone would let an undefined number such as 999 through, hence IsDefined.
        T Read<T>() where T : struct, Enum => Enum.TryParse<T>(value, true, out var read) && Enum.IsDefined(read)
            ? read
            : throw new ArgumentException($"{option} can't be {value}. It is one of: {string.Join(", ", Enum.GetNames<T>())}.");
    }
}
