using System.Text;
using System.Text.Json.Serialization;

namespace MirelQuorin.Backend;

/// <summary>The answer to a call that has changed something. It is kept until the same device makes another change: by then the game has received it.</summary>
public sealed class SavedAnswer
{
    public string Number = "", Device = "";

    /// <summary>What the player has gained by the call.</summary>
    public List<RewardEntity.RewardInfo> Gains = [];

    /// <summary>Whether some of the gains are in the present box.</summary>
    public bool Boxed;

    /// <summary>The cost of a fight that the player never entered, which was given back.</summary>
    public List<RewardEntity.RewardInfo>? Returned;

    /// <summary>Whether the answer contains a secret, and is encrypted so that only this server can read it.</summary>
    public bool Closed;

    [JsonIgnore]
    public byte[] StoredText = [];

    public byte[] Text(SecretBox secrets) =>
        Closed ? Encoding.UTF8.GetBytes(secrets.Decrypt(Number, Convert.FromBase64String(Encoding.ASCII.GetString(StoredText)))) : StoredText;

    /// <param name="secrets">Encrypts the answer; null if it contains no secret.</param>
    public SavedAnswer SetText(byte[] text, SecretBox? secrets)
    {
        Closed = secrets != null;
        StoredText = secrets == null ? text : Encoding.ASCII.GetBytes(Convert.ToBase64String(secrets.Encrypt(Number, Encoding.UTF8.GetString(text))));
        return this;
    }

    /// <summary>Adds the gains of an earlier answer that the game hasn't shown yet, so that both are shown together.</summary>
    public SavedAnswer MergeGains(SavedAnswer? earlier)
    {
        if (earlier == null) return this;
        foreach (var gain in earlier.Gains)
        {
            var same = Gains.Find(own => (own.reward_type_id, own.reward_id) == (gain.reward_type_id, gain.reward_id));
            if (same == null) Gains.Add(gain);
            else same.reward_count += gain.reward_count;
        }
        // A rarity has one digit, so comparing texts is enough.
        Gains = [.. Gains.OrderByDescending(gain => gain.rarity, StringComparer.Ordinal)];
        Boxed |= earlier.Boxed;
        return this;
    }
}
