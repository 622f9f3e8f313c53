namespace MirelQuorin;

// Every request contains the numbers of its platform, player type and device type, so these must not change.

public enum EnvType
{
    Production = 0,
    Development = 1,
    Local = 2,
}

public enum PlatformType
{
    DMM = 1,
    Apple = 2,
    Google = 3,
    Mobage = 4,
    Hangame = 5,
    Niji = 6,
}

public enum PlayerType
{
    WebGL = 1,
    iOS = 2,
    Android = 3,
}

public enum DeviceType
{
    BrowserPC = 1,
    BrowserMobile = 2,
    App = 3,
    Editor = 9,
}
