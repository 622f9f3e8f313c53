namespace MirelQuorin.Backend;

public sealed record ServerOptions
{
    /// <summary>Folder with the accounts of this machine.</summary>
    public required string AccountFolder { get; init; }

    /// <summary>Returns the folder of the accounts in a player's folder.</summary>
    public static string AccountsOf(string player) => Path.Combine(player, "server");

    /// <summary>Folder with the generated content files, under readable names: TYPE/FOLDER/NAME.ext.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>The beginning of the addresses under which the game requests those files.</summary>
    public string ContentAddress { get; init; } = SharedSettings.Current.ContentAddress(SharedSettings.Current.Environment);

    /// <summary>Folder with the tables of the master data; null for those that come with the program.</summary>
    public string? MasterFolder { get; init; }

    /// <summary>0 for any free port.</summary>
    public int Port { get; init; }

    /// <summary>Makes draws repeatable; null for random draws.</summary>
    public int? Seed { get; init; }

    /// <summary>The server's clock. Its days begin at midnight in the machine's time zone.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;
}
