using System.Globalization;
using Engine;
using MirelQuorin.Stories.Editor;

namespace MirelQuorin.Desktop;

/// <summary>The options of the command line. <c>options.txt</c> describes them.</summary>
public sealed class StartOptions
{
    public string Scene { get; private set; } = "";

    /// <summary>Whether to start as a new player, in a temporary folder or in the one that <c>--data</c> names, which is emptied.</summary>
    public bool Fresh { get; private set; }

    /// <summary>The player's folder; null for the default one.</summary>
    public string? Data { get; private set; }
    public float Speed { get; private set; } = 1;
    public int? Seed { get; private set; }

    /// <summary>The time at which the server's clock stands still; null if it runs.</summary>
    public DateTime? Clock { get; private set; }
    public int? Port { get; private set; }

    /// <summary>The port of a running game, on whose server this one plays as a second device.</summary>
    public int? Backend { get; private set; }

    /// <summary>The size of the window; null for that of the last time.</summary>
    public (int Width, int Height)? Size { get; private set; }
    public bool Window { get; private set; }

    /// <summary>The file that records what is visible after each step.</summary>
    public string? Diary { get; private set; }

    /// <summary>The arguments that belong to no option.</summary>
    public List<string> Rest { get; } = [];

    /// <summary>Parses the command line. Throws an <see cref="ArgumentException"/> with a message for the user.</summary>
    public static StartOptions Read(IReadOnlyList<string> words)
    {
        var options = new StartOptions();
        var build = new Dictionary<string, string>();
        for (var i = 0; i < words.Count; i++)
        {
            string Next() => ++i < words.Count ? words[i] : throw new ArgumentException($"{words[i - 1]} needs a value.");
            float Number() => float.TryParse(Next(), out var number) && float.IsFinite(number) && number > 0
                ? number : throw new ArgumentException($"{words[i - 1]} needs a number above 0, not {words[i]}.");
            int Port() => int.TryParse(Next(), out var port) && port is > 0 and <= ushort.MaxValue
                ? port : throw new ArgumentException($"{words[i - 1]} needs a number from 1 to {ushort.MaxValue}, not {words[i]}.");
            switch (words[i])
            {
                case "--fresh": options.Fresh = true; break;
                case "--window": options.Window = true; break;
                case "--data": options.Data = Path.GetFullPath(Next()); break;
                case "--scene": options.Scene = Next(); break;
                case "--speed": options.Speed = Number(); break;
                case "--seed": options.Seed = (int)Number(); break;
                case "--clock":
                    options.Clock = DateTime.TryParse(Next(), CultureInfo.InvariantCulture, out var clock)
                        ? clock : throw new ArgumentException($"--clock needs a day and a time, as 2027-04-02T19:00, not {words[i]}.");
                    break;
                case "--diary": options.Diary = Path.GetFullPath(Next()); break;
                case "--port": options.Port = Port(); break;
                case "--backend": options.Backend = Port(); break;
                case "--size":
                    var sides = Next().Split('x');
                    if (sides.Length != 2 || !int.TryParse(sides[0], out var width) || !int.TryParse(sides[1], out var height) || width < 1 || height < 1)
                        throw new ArgumentException($"--size is WIDTHxHEIGHT, not {words[i]}.");
                    options.Size = (width, height);
                    break;
                case "--environment" or "--platform" or "--player-type" or "--device-type" or "--app-id":
                    build[words[i][2..]] = Next();
                    break;
                case var word when word.StartsWith("--"): throw new ArgumentException($"There is no option {word}.");
                default: options.Rest.Add(words[i]); break;
            }
        }
        // In this order, because the platform's app id depends on the environment and can be replaced.
        foreach (var option in new[] { "environment", "platform", "app-id", "player-type", "device-type" })
            if (build.TryGetValue(option, out var value)) EnvironmentManager.ApplyOption(option, value);
        if (options.Scene == EditorToolsManager.SceneName && EnvironmentManager.Environment != EnvType.Development)
            throw new ArgumentException("The story editor opens with --environment Development.");
        if (options is { Fresh: true, Data: { } data } && !FolderLock.MayEmpty(data))
            throw new ArgumentException($"--fresh would empty {data}, which contains files that don't belong to the game.");
        if (options.Data != null) PlayerFolder.Path = options.Data;
        return options;
    }
}
