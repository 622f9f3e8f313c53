namespace MirelQuorin.Backend;

public sealed record ServerOptions
{
    /// <summary>Where the accounts of this machine are kept.</summary>
    public required string AccountFolder { get; init; }

    /// <summary>Where they lie in a player's folder.</summary>
    public static string AccountsOf(string player) => Path.Combine(player, "server");

    /// <summary>The artist's readable files: TYPE/FOLDER/NAME.ext.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>What the addresses of those files begin with, as the game asks for them.</summary>
    public string ContentAddress { get; init; } = WireSettings.Current.ContentAddress(WireSettings.Current.Environment);

    /// <summary>The tables of the master data; null: those that came with the program.</summary>
    public string? MasterFolder { get; init; }

    /// <summary>0: any free port.</summary>
    public int Port { get; init; }

    /// <summary>Gives the same draws to the same actions; null: chance.</summary>
    public int? Seed { get; init; }

    /// <summary>The server's clock: its days begin at midnight of this machine.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;
}
