using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

public sealed partial class AnswersTests
{
    const string Table = "tests/backend/answers/answers.txt";

    /// <summary>
    /// Each "> " in the table is a call, or a step of <see cref="Cheats"/>; below it stand the server's answer and the changes to the account. An empty line
    /// starts again: with <see cref="SampleAccount"/> in the <see cref="SampleTables"/>, at noon, with the same random numbers. To add a case, add such a line at the
    /// end, since each record is written in full where it first appears. After an intended change, copy the new table over the old one.
    /// </summary>
    [Fact]
    public async Task Answers_and_changes_match_the_table()
    {
        var (rows, words) = (new List<string>(), new AnswerFormatter());
        foreach (var evening in await Play(recordedSteps))
        {
            if (rows.Count > 0) rows.Add("");
            foreach (var (step, answer, changes) in evening)
            {
                rows.Add(step);
                if (answer is { error_code: "0" }) rows.AddRange(words.Lines(JsonNode.Parse(answer.data)!.AsObject()));
                else if (answer != null) rows.Add($"  {answer.error_code} {answer.error_msg.Replace("\n", "")}");
                rows.AddRange(changes);
            }
        }
        RecordedTable.Compare(Table, rows);
        var asked = recordedSteps.Where(row => row.StartsWith("> ")).Select(row => row.Split(' ')[1]);
        var unasked = Call.All().Select(call => call.Name).Except(asked).ToList();
        Assert.True(unasked.Count == 0, $"No line of {Table} asks for these yet:\n" + string.Join('\n', unasked.Select(call => "> " + call)));
    }

    /// <summary>Makes each call of the table with one odd value after the other. No amount may become negative, and nothing may break.</summary>
    [Fact]
    public async Task One_odd_value_does_no_harm()
    {
        var harm = from evening in await Play([.. recordedSteps.SelectMany(step => WithOddValues(step).Append(step))])
                   from step in evening
                   where step.Answer?.error_msg.StartsWith("サーバーで") == true || step.Changes.Any(change => NegativeAmount().IsMatch(change))
                   select $"{step.Step}: {step.Answer?.error_msg} {string.Join(' ', step.Changes)}";
        Assert.Empty(harm);
    }

    static IEnumerable<string> WithOddValues(string step)
    {
        if (!step.StartsWith("> user_")) yield break;
        foreach (Match value in Values().Matches(step))
            foreach (var odd in new[] { "-1", "0", "2147483647", "null" }) yield return step[..value.Index] + odd + step[(value.Index + value.Length)..];
        foreach (Match list in Lists().Matches(step))
            foreach (var odd in new[] { $"{list},{list}", "null", "" }) yield return step[..list.Index] + odd + step[(list.Index + list.Length)..];
    }

    [GeneratedRegex("(?<=[ :\"])[0-9]+")]
    private static partial Regex Values();

    [GeneratedRegex(@"(?<=\[).+(?=\])")]
    private static partial Regex Lists();

    /// <summary>Matches an amount that became negative. Only Moved, by which a rank rises or falls, may do so.</summary>
    [GeneratedRegex("→ -[0-9](?<!Moved.*)")]
    private static partial Regex NegativeAmount();

    static readonly List<string> recordedSteps = [.. File.ReadLines(Path.Combine(GameFolder.Root, Table)).Where(row => !row.StartsWith("  "))];

    static async Task<List<(string Step, ApiRecords.ResultInfo? Answer, string[] Changes)>[]> Play(List<string> steps)
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-answers-").FullName;
        try
        {
            var tables = Path.Combine(folder, "tables");
            SampleTables.Write(tables);
            return await Task.WhenAll(string.Join('\n', steps).Split("\n\n")
                .Select((evening, i) => Task.Run(() => Play(evening.Split('\n'), Path.Combine(folder, $"{i}"), tables))));
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    static async Task<List<(string Step, ApiRecords.ResultInfo? Answer, string[] Changes)>> Play(string[] steps, string folder, string tables)
    {
        var (clock, accounts) = (new TestClock(), Path.Combine(folder, "accounts"));
        Directory.CreateDirectory(accounts);
        new SavedAccount(accounts, SampleAccount.Create(clock.GetUtcNow().DateTime)).Save();
        foreach (var file in SampleTables.Contents)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, "files", file))!);
            File.WriteAllText(Path.Combine(folder, "files", file), file);
        }
        using var server = LocalServer.Start(new()
        {
            AccountFolder = accounts, ContentFolder = Path.Combine(folder, "files"), ContentAddress = "files/", Clock = clock, Seed = 1,
            MasterFolder = tables,
        });
        using var client = new TestClient(server, SampleAccount.Device);
        await client.LogIn();
        var played = new List<(string, ApiRecords.ResultInfo?, string[])>();
        var before = Account();
        foreach (var (number, step) in steps.Index())
        {
            ApiRecords.ResultInfo? answer = null;
            if (step.StartsWith("> backend ") && step.Split(' ', 4) is [_, _, var trial, var what]) ApplyCheat(server.Cheats, trial, what);
            else if (step.StartsWith("> "))
            {
                var parts = step[2..].Split(' ');
                client.Repeat($"{number:x32}");
                answer = await client.Post(parts[0], [.. parts[1..].Select(part => part == "-" ? "" : Uri.UnescapeDataString(part))]);
            }
            var after = Account();
            played.Add((step, answer, [.. AnswerFormatter.Changes(before, after)]));
            before = after;
        }
        return played;

        JsonObject Account()
        {
            var account = JsonNode.Parse(File.ReadLines(Path.Combine(accounts, "10001.json")).ElementAt(1))!.AsObject();
            // The password is encrypted anew each time, and a fight stores the number of the call that began it.
            account.Remove("TransferPass");
            foreach (var number in new[] { "Call", "Number" }) (account["Fight"] as JsonObject)?.Remove(number);
            return account;
        }
    }

    static void ApplyCheat(Cheats cheats, string step, string what)
    {
        if (step == "give") cheats.Give(what);
        else if (step == "pass") cheats.Pass(what);
        else if (step == "open") cheats.Open(what);
        else throw new ArgumentException($"backend {step}: there are give, pass and open");
    }
}
