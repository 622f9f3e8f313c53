using System.Buffers.Text;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>The answer to a call that has changed something. It is kept until the same device changes something else: by then the game has it.</summary>
public sealed class KeptAnswer
{
    public string Number = "", Device = "";

    /// <summary>What the call has brought.</summary>
    public List<RewardEntity.RewardInfo> Gains = [];

    /// <summary>Some of it lies in the present box.</summary>
    public bool Boxed;

    /// <summary>What its fight had cost, if nobody ever entered that. It has been given back.</summary>
    public List<RewardEntity.RewardInfo>? Returned;

    /// <summary>It tells a secret, and only this server can read it.</summary>
    public bool Closed;

    [JsonIgnore]
    public byte[] Written = [];

    public byte[] Text(SecretBox secrets) =>
        Closed ? Encoding.UTF8.GetBytes(secrets.Open(Number, Convert.FromBase64String(Encoding.ASCII.GetString(Written)))) : Written;

    /// <param name="secrets">Null: anybody may read it.</param>
    public KeptAnswer With(byte[] text, SecretBox? secrets)
    {
        Closed = secrets != null;
        Written = secrets == null ? text : Encoding.ASCII.GetBytes(Convert.ToBase64String(secrets.Close(Number, Encoding.UTF8.GetString(text))));
        return this;
    }

    /// <summary>The game has gone on before it could show an earlier answer: whoever is told of this one is told of both.</summary>
    public KeptAnswer After(KeptAnswer? earlier)
    {
        if (earlier == null) return this;
        foreach (var gain in earlier.Gains)
        {
            var same = Gains.Find(own => (own.reward_type_id, own.reward_id) == (gain.reward_type_id, gain.reward_id));
            if (same == null) Gains.Add(gain);
            else same.reward_count += gain.reward_count;
        }
        // All have one digit.
        Gains = [.. Gains.OrderByDescending(gain => gain.rarity, StringComparer.Ordinal)];
        Boxed |= earlier.Boxed;
        return this;
    }

    /// <summary>Null: it can't be read, which costs nobody the account. Older files have the bare number here.</summary>
    internal static KeptAnswer? Read(ReadOnlySpan<byte> head, ReadOnlySpan<byte> text, Mending mending)
    {
        if (!head.ContainsAnyExcept("0123456789abcdef"u8)) return null;
        try
        {
            var answer = mending.Read<KeptAnswer>(head);
            answer.Written = text.ToArray();
            // Without its number it would be the answer to every call that has none.
            if (answer.Number == "" || answer.Device == "") Log.Warn("a kept answer doesn't say to what");
            else if (answer.Closed ? Base64.IsValid(text) : IsRecord(Json.Read<ApiRecords.ResultInfo>(text)?.data ?? "")) return answer;
        }
        catch (JsonException fault)
        {
            Log.Warn($"a kept answer: {fault.Message}");
        }
        mending.Lost.Add("an answer");
        return null;
    }

    static bool IsRecord(string text) => Json.Read<JsonElement>(text).ValueKind == JsonValueKind.Object;
}
