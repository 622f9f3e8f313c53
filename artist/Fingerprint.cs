using System.Collections;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin.Artist;

/// <summary>
/// A hash of everything that a drawing can reach: the compiled code with all that it calls, the captured values, and the texts and colours that they name. It
/// changes whenever the result could change. Code is numbered in the order in which it is found, so renaming members or adding unrelated ones changes nothing.
/// </summary>
sealed class Fingerprint
{
    static readonly Lock alone = new();
    static int walks;

    readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
    readonly Dictionary<object, int> held = new(ReferenceEqualityComparer.Instance);
    readonly List<CodePart> reached = [];
    readonly int walk = ++walks;

    Fingerprint() { }

    /// <summary>Throws if the drawing has captured something that can't be compared, like a picture or an open file.</summary>
    public static string Of(Delegate draw)
    {
        // All fingerprints use the same CodePart objects, and each stores its own numbers in them.
        lock (alone)
        {
            var print = new Fingerprint();
            print.Hold(draw);
            for (var i = 0; i < print.reached.Count; i++) print.Follow(print.reached[i]);
            return Convert.ToHexString(print.hash.GetHashAndReset())[..32];
        }
    }

    void Follow(CodePart part)
    {
        hash.AppendData(part.Own);
        var numbers = new int[part.Next.Count];
        for (var i = 0; i < numbers.Length; i++) numbers[i] = Number(part.Next[i]);
        hash.AppendData(MemoryMarshal.AsBytes<int>(numbers));
    }

    int Number(CodePart part)
    {
        if (part.Walk == walk) return part.Number;
        reached.Add(part);
        (part.Walk, part.Number) = (walk, reached.Count);
        return part.Number;
    }

    void Say(string text) => hash.AppendData(Encoding.UTF8.GetBytes(text + "\n"));

    void Hold(object? value)
    {
        if (value is null or string || value.GetType().IsPrimitive)
        {
            // A string that may be a path or a colour counts with the content that it refers to.
            Say(value is string text ? $"\"{text}\"{Sources.Meant(text)}" : $"{value?.GetType()} {value}");
            return;
        }
        var type = value.GetType();
        if (!type.IsValueType && !held.TryAdd(value, held.Count))
        {
            Say($"again {held[value]}");
            return;
        }
        if (value is Delegate action)
        {
            foreach (var one in action.GetInvocationList())
            {
                Follow(CodePart.Referring(one.Method));
                Hold(one.Target);
            }
            return;
        }
        Follow(CodePart.Referring(type));
        if (value is byte[] bytes)
        {
            Say($"{bytes.Length}");
            hash.AppendData(bytes);
            return;
        }
        if (value is Array || type.Namespace?.StartsWith("System.Collections") == true && value is IEnumerable)
        {
            foreach (var item in (IEnumerable)value) Hold(item);
            Say("end");
            return;
        }
        if (!type.IsValueType && !CodePart.IsOurs(type.Module))
            throw new NotSupportedException($"A work can't capture a {type}: capture a list instead, or create it while drawing.");
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
            foreach (var field in level.GetFields(CodePart.Declared & ~BindingFlags.Static))
            {
                Follow(CodePart.Referring(field));
                Hold(field.GetValue(value));
            }
    }
}
