using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Named values stored in one readable file. A number and a text may have the same name: they are separate values.</summary>
public sealed class Settings
{
    static readonly JsonSerializerOptions jsonOptions = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
        // The first players' files have no checksum. Without this, a damaged name would go unnoticed, and its values would be lost.
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    readonly string? path;
    Values values = new();
    bool changed;

    Settings(string? path) => this.path = path;

    /// <summary>The player's settings. Kept only in memory until a file is opened for them.</summary>
    public static Settings Player { get; set; } = new(null);

    /// <summary>Reads a file, or begins a new one.</summary>
    public static Settings Open(string path) =>
        new(path) { values = SafeFile.Read(path, content => JsonSerializer.Deserialize<Values>(content, jsonOptions)) ?? new() };

    public int Get(string name, int otherwise) => values.Numbers.GetValueOrDefault(name, otherwise);
    public float Get(string name, float otherwise) => values.Fractions.GetValueOrDefault(name, otherwise);
    public string Get(string name, string otherwise) => values.Texts.GetValueOrDefault(name) ?? otherwise;

    public void Set(string name, int value) => Set(values.Numbers, name, value);
    public void Set(string name, float value) => Set(values.Fractions, name, value);
    public void Set(string name, string value) => Set(values.Texts, name, value);

    /// <summary>Removes all values except those with these names.</summary>
    public void KeepOnly(Func<string, bool> isKept)
    {
        Remove(values.Numbers);
        Remove(values.Fractions);
        Remove(values.Texts);

        void Remove<T>(SortedDictionary<string, T> kind)
        {
            foreach (var name in kind.Keys.Where(name => !isKept(name)).ToArray()) changed |= kind.Remove(name);
        }
    }

    /// <summary>Writes the file if something has changed. Returns false if it can't be written, which is logged: the values then stay in memory.</summary>
    public bool Save()
    {
        if (!changed || path == null) return true;
        try
        {
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(values, jsonOptions));
            changed = false;
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"can't save the settings {path}: {fault.Message}");
            return false;
        }
    }

    void Set<T>(SortedDictionary<string, T> kind, string name, T value)
    {
        if (kind.TryGetValue(name, out var old) && EqualityComparer<T>.Default.Equals(old, value)) return;
        kind[name] = value;
        changed = true;
    }

    sealed class Values
    {
        public SortedDictionary<string, int> Numbers { get; set; } = new(StringComparer.Ordinal);
        public SortedDictionary<string, float> Fractions { get; set; } = new(StringComparer.Ordinal);
        public SortedDictionary<string, string> Texts { get; set; } = new(StringComparer.Ordinal);
    }
}
