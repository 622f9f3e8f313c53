namespace MirelQuorin;

/// <summary>All that belongs to the player of this machine: account, settings, downloads. Another folder is another player.</summary>
public static class PlayerFolder
{
    public static string Path = System.IO.Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "MirelQuorin");

    public static string Of(string name) => Directory.CreateDirectory(System.IO.Path.Combine(Path, name)).FullName;
}
