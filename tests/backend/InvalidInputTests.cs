/*
 * Posts one odd value at a time, under almost all parameter names, to almost all calls of the API,
 * and compares the account file before and after. Names of calls and parameters both come from the
 * fields of ApiConstants, which all have to be strings. Errors that the request pipeline logs on
 * the way are gathered through Log.Failed, and there have to be none at the end.
 */
using Engine;

namespace MirelQuorin.Tests.Backend;

/// <summary>Whatever a client sends, it gets a readable answer, refused calls change nothing, and the server keeps running.</summary>
[Collection(ErrorCollection)]
public sealed class InvalidInputTests : ServerFixture
{
    /// <summary>The collection of tests that watch for errors, or cause them: they run one after the other.</summary>
    public const string ErrorCollection = "errors";

    static readonly string[] Words = [.. typeof(ApiConstants).GetFields().Select(field => (string)field.GetValue(null)!)];

    public static TheoryData<string?> Values =>
        new(null, "", "-1", "99999999999999999999", "../../etc/passwd", "'; --", "{\"a\":[]}", "[null]", new string('長', 300));

    [Theory]
    [MemberData(nameof(Values))]
    public async Task Every_call_takes_any_value(string? value)
    {
        await Client.Begin();
        var errors = new List<string>();
        void Note(LogLine line)
        {
            if (line.Place.StartsWith("RequestPipeline")) errors.Add(line.Text);
        }


        Log.Failed += Note;
        try
        {
            var account = Account();
            foreach (var call in Words.Where(word => word.StartsWith("user_") || word.StartsWith("download_")).Except(["user_device"]))
            {
                // Null stands for a call without these keys, not for keys with an empty value.
                var keys = value == null ? [] : Words.Except(["api_name", "user_id", "uuid"]);
                var sent = keys.SelectMany(key => new[] { key, value! }).ToArray();
                var answer = await Client.Post(call, sent);
                // An accepted call may change the account, so the file is read anew as the measure
                // for the next refusal.
                if (answer.error_code == "0") account = Account();
                else Assert.Equal(account, Account());
                Assert.True(answer.error_code == "0" || answer.error_msg != "", call);
            }
        }
        finally
        {
            Log.Failed -= Note;
        }
        Assert.Empty(errors);
    }

    string Account() => File.ReadAllText(Directory.GetFiles(Path.Combine(Folder, "accounts"), "*.json").Single());
}
