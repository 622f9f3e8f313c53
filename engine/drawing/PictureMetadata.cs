/*
 * Reads the borders, margins, shading and scale of an archive's pictures once, and returns a
 * function that looks them up by name. Without the file, with broken JSON or for an unlisted name
 * it gives plain defaults.
 */
using System.Text.Json;

namespace Engine;

/// <summary>The entry for a picture in its archive's <c>pictures.json</c>.</summary>
sealed record PictureMetadata(Border Border, Border Margin, bool Shaded, float Scale)
{
    static readonly PictureMetadata none = new(default, default, false, 1);

    /// <summary>
    /// The names must match the JSON keys, including their case.
    /// </summary>
    readonly record struct Entry(float[]? border, float[]? margin, bool shaded, float? scale);

    public static Func<string, PictureMetadata> Read(Archive archive)
    {
        if (archive.Read("pictures.json") is not { } text)
            return _ => none;
        try
        {
            var entries = JsonSerializer.Deserialize<Dictionary<string, Entry>>(text)!;
            // A scale that is missing, 0 or negative becomes 1.
            return name => entries.TryGetValue(name, out var entry)
                ? new(Sides(entry.border), Sides(entry.margin), entry.shaded, entry.scale is > 0 and var scale ? scale : 1)
                : none;
        }
        catch (JsonException fault)
        {
            Log.Error($"pictures.json of {archive.Path}: {fault.Message}");
            return _ => none;
        }
    }

    /// <summary>
    /// Takes exactly four numbers; any other count means no border.
    /// </summary>
    static Border Sides(float[]? sides) => sides is [var left, var top, var right, var bottom] ? new(left, top, right, bottom) : default;
}
