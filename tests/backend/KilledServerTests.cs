using System.Diagnostics;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>A server that is killed at any moment wakes up with everything that it has answered. KILLS=1000 tries it that often.</summary>
public sealed class KilledServerTests
{
    static readonly int Kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "12");

    readonly Random dice = new(7);
    readonly Dictionary<string, Promise> promises = [];

    /// <summary>What the server has told a player so far.</summary>
    sealed record Promise(string UserId, string Name = "", int Money = 0);

    [Fact]
    public async Task EveryAnswerStaysTrue()
    {
        for (var kill = 0; kill < Kills; kill++)
        {
            var folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;
            promises.Clear();
            for (var life = 0; life < 10 && kill < Kills; life++, kill++)
            {
                using var server = Start(folder, out var port);
                foreach (var (device, promise) in promises) await Check(port, device, promise);
                var playing = Play(port, $"{kill}");
                await Task.Delay(dice.Next(250));
                server.Kill();
                await server.WaitForExitAsync();
                await playing;
            }
            Directory.Delete(folder, true);
        }
    }

    /// <summary>Players come and do things until nobody answers any more.</summary>
    async Task Play(int port, string life)
    {
        for (var i = 0; ; i++)
        {
            var device = $"{life}-{i}";
            using var client = new TestClient(() => port, device);
            try
            {
                await client.LogIn();
                promises[device] = new(client.UserId);
                await client.Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", "座長" + i);
                promises[device] = new(client.UserId, "座長" + i);
                await client.Get<UserHomeDto.UserHomeInfo>("user_home");
                var story = await client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", "10001000011");
                promises[device] = new(client.UserId, "座長" + i, story.user_info.total_money);
            }
            catch (Exception e) when (e is HttpRequestException or TaskCanceledException)
            {
                return;
            }
        }
    }

    static async Task Check(int port, string device, Promise promise)
    {
        using var client = new TestClient(() => port, device);
        var answer = await client.LogIn();
        Assert.Equal(promise.UserId, answer.user_id);
        // What was killed between the deed and its answer may be done as well.
        if (promise.Name == "") return;
        Assert.Equal(promise.Name, answer.user_name);
        var home = await client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.True(home.user_info.total_money >= promise.Money);
    }

    static Process Start(string folder, out int port)
    {
        var server = typeof(LocalServer).Assembly.Location;
        var process = Process.Start(new ProcessStartInfo("dotnet", ["exec", server, folder + "/accounts", folder + "/files"])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        process.BeginErrorReadLine();
        port = int.Parse(process.StandardOutput.ReadLine()!);
        return process;
    }
}
