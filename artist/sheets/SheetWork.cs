/*
 * Turns each group of pictures into a unit of work that writes one archive, such as ui/panels.aba
 * for sheets/panels. All only lists the work; the pictures are built and rendered when its
 * delegate calls Write.
 */
using System.Text.Json.Nodes;

namespace MirelQuorin.Artist;

/// <summary>The theme: the pictures from which all screens are built, in a few archives below ui/.</summary>
static class SheetWork
{
    static (string Archive, Func<IEnumerable<ThemePicture>> Pictures)[] Archives =>
    [
        ("buttons", Buttons.All), ("panels", Panels.All), ("controls", Controls.All), ("strips", Strips.All), ("cards", Cards.All),
        ("tickets", Tickets.All), ("bits", Ornaments.All), ("mail", Mail.All), ("sprites", Sprites.All),
            ("surroundings", Surroundings.All), ("cast", CastSprites.All), ("icons", IconPictures.All),
    ];

    public static IEnumerable<Work> All()
    {
        foreach (var (name, pictures) in Archives)
            yield return new("sheets/" + name, folder => Write(Path.Combine(folder, "ui", name + ".aba"), pictures()), 2);
    }

    /// <summary>Writes an archive of the theme.</summary>
    public static void Write(string file, IEnumerable<ThemePicture> pictures)
    {
        using var archive = new DrawnArchive(file);
        var about = new JsonObject();
        // Pictures come one at a time and each bitmap is disposed once added, so the bitmaps of a
        // group don't pile up.
        foreach (var picture in pictures)
        {
            using var bitmap = picture.Render();
            archive.Add(picture.Name, bitmap);
            if (picture.Json() is { Count: > 0 } json) about[picture.Name] = json;
        }
        // Comes last, when the loop has gathered all entries; pictures with nothing to tell have
        // none.
        archive.Add("pictures.json", about.ToJsonString());
    }
}
