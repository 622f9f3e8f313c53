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
    static readonly Lock gate = new();
    static int traversals;

    readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
    readonly Dictionary<object, int> seenObjects = new(ReferenceEqualityComparer.Instance);
    readonly List<CodePart> reached = [];
    readonly int traversal = ++traversals;

    Fingerprint() { }

    /// <summary>Throws if the drawing has captured something that can't be compared, like a picture or an open file.</summary>
    public static string Of(Delegate draw)
    {
        // All fingerprints use the same CodePart objects, and each stores its own numbers in them.
        lock (gate)
        {
            var print = new Fingerprint();
            print.AppendValue(draw);
            for (var i = 0; i < print.reached.Count; i++) print.AppendPart(print.reached[i]);
            return Convert.ToHexString(print.hash.GetHashAndReset())[..32];
        }
    }

    void AppendPart(CodePart part)
    {
        hash.AppendData(part.Hash);
        var numbers = new int[part.References.Count];
        for (var i = 0; i < numbers.Length; i++) numbers[i] = Number(part.References[i]);
        hash.AppendData(MemoryMarshal.AsBytes<int>(numbers));
    }

    int Number(CodePart part)
    {
        if (part.Traversal == traversal) return part.Number;
        reached.Add(part);
        (part.Traversal, part.Number) = (traversal, reached.Count);
        return part.Number;
    }

    void AppendText(string text) => hash.AppendData(Encoding.UTF8.GetBytes(text + "\n"));

    void AppendValue(object? value)
    {
        if (value is null or string || value.GetType().IsPrimitive)
        {
            // A string that may be a path or a colour counts with the content that it refers to.
            AppendText(value is string text ? $"\"{text}\"{Sources.ReferencedContent(text)}" : $"{value?.GetType()} {value}");
            return;
        }
        var type = value.GetType();
        if (!type.IsValueType && !seenObjects.TryAdd(value, seenObjects.Count))
        {
            AppendText($"again {seenObjects[value]}");
            return;
        }
        if (value is Delegate action)
        {
            foreach (var one in action.GetInvocationList())
            {
                AppendPart(CodePart.ReferenceTo(one.Method));
                AppendValue(one.Target);
            }
            return;
        }
        AppendPart(CodePart.ReferenceTo(type));
        if (value is byte[] bytes)
        {
            AppendText($"{bytes.Length}");
            hash.AppendData(bytes);
            return;
        }
        if (value is Array || type.Namespace?.StartsWith("System.Collections") == true && value is IEnumerable)
        {
            foreach (var item in (IEnumerable)value) AppendValue(item);
            AppendText("end");
            return;
        }
        if (!type.IsValueType && !CodePart.IsOurs(type.Module))
            throw new NotSupportedException($"A work can't capture a {type}: capture a list instead, or create it while drawing.");
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
            foreach (var field in level.GetFields(CodePart.Declared & ~BindingFlags.Static))
            {
                AppendPart(CodePart.ReferenceTo(field));
                AppendValue(field.GetValue(value));
            }
    }
}
