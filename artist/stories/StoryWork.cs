using System.Security.Cryptography;
using System.Text;
using MirelQuorin.Artist.Stories;

namespace MirelQuorin.Artist;

/// <summary>The scenes of the game: of each text in this folder its script, and the voices that read it.</summary>
static class StoryWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("stories/frame", Sources.Fingerprint("stories/Proscenium", "stages/Stage.cs", "stages/scenery/"),
            folder => new Proscenium().Save($"{folder}/ui/stage_story.aba", "story").Dispose());
        var props = Sources.Fingerprint("stories/Props", "things/", "sheets/Letters", "posters/Animals", "monsters/Features", "monsters/Rooster", "stages/scenery/");
        yield return new("stories/props", props, folder => Props.Save($"{folder}/files/40/story"));
        yield return new("stories/toys", Sources.Fingerprint("stories/Toys", "effects/EffectRig", "sheets/Letters", "figures/*", "figures/cast/"), folder => Toys.Save($"{folder}/files/40/story"));
        foreach (var (_, image, make) in Townsfolk.All)
            yield return new("stories/people/" + image, Sources.Fingerprint("stories/Townsfolk", "figures/*", "figures/cast/Pokoto"),
                folder => Townsfolk.Save(folder, image, make()), 1.5f);
        foreach (var row in Sources.Rows("data/stories.txt"))
        {
            var id = row["story_id"];
            var path = $"stories/{id}.txt";
            if (!Sources.Has(path)) continue;
            var print = Sources.FingerprintOf("stories/StoryText", "stories/Role", "stories/Toys", "figures/FigureClips", path);
            yield return new("stories/" + id, print, folder =>
            {
                var file = new ContentPath(int.Parse(row["file_type_id"]), row["sub_folder"], id, FileConstants.EXTENTION_BIN);
                var target = $"{folder}/files/{file.Plain}";
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.WriteAllBytes(target, MirelQuorin.Stories.ScriptFile.Write(Read(id).Commands));
            }, .1f);
            yield return new($"stories/{id} voices", Sources.FingerprintOf("sound/voices/", "sound/mixing/", "sound/Sheets") + Heard(id),
                folder => Sheets.WriteStory(folder, id, Read(id).Voices), 3);
        }
    }

    static StoryText Read(string id) => StoryText.Read(id, Sources.Text($"stories/{id}.txt"));

    /// <summary>Changes with the words that are spoken, not with what happens on the stage.</summary>
    static string Heard(string id)
    {
        try
        {
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', Read(id).Voices))));
        }
        catch (FormatException)
        {
            // The script reports what is wrong with it.
            return "";
        }
    }
}
