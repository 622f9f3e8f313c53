namespace MirelQuorin;

/// <summary>The folder with all data of the player: account, settings and downloads. Another folder means another player.</summary>
public static class PlayerFolder
{
    public static string Path = System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "MirelQuorin");

    public static string Of(string name) => Directory.CreateDirectory(System.IO.Path.Combine(Path, name)).FullName;
}
