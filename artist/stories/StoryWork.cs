using MirelQuorin.Artist.Stories;

namespace MirelQuorin.Artist;

/// <summary>The scenes of the game: for each text in this folder a script and the voices.</summary>
static class StoryWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("stories/frame", folder => new Proscenium().Save($"{folder}/ui/stage_story.aba", "story").Dispose());
        yield return new("stories/props", folder => Props.Save($"{folder}/files/40/story"));
        yield return new("stories/toys", folder => Toys.Save($"{folder}/files/40/story"));
        foreach (var (_, image, make) in Townsfolk.All)
            yield return new("stories/people/" + image, folder => Townsfolk.Save(folder, image, make()), 1.5f);
        foreach (var row in Sources.Rows("data/stories.txt"))
        {
            var id = row["story_id"];
            var file = new ContentPath(int.Parse(row["file_type_id"]), row["sub_folder"], id, FileConstants.EXTENTION_BIN).ReadablePath;
            // The texts can be in any subfolder. The number identifies the scene.
            if (Sources.Find("stories/", id) is { } path)
                foreach (var work in Scene(id, file, Sources.Text(path))) yield return work;
            else if (Sources.Script(id) is { } script) yield return EditedScene(id, file, script);
        }
    }

    /// <summary>
    /// Reads the text when the works are listed, which is fast. The work for the voices then captures only the spoken lines, so other changes of the scene
    /// don't generate the voices again.
    /// </summary>
    static Work[] Scene(string id, string file, string text)
    {
        var (name, voices) = ("stories/" + id, $"stories/{id} voices");
        try
        {
            var read = StoryText.Read(id, text);
            var script = Script(name, file, MirelQuorin.Stories.ScriptFile.Write(read.Commands));
            // If a sheet of voices exists, the game asks players whether to play the voices.
            return read.Voices.Count == 0 ? [script] : [script, new(voices, Voices(id, read.Voices), 3)];
        }
        catch (FormatException fault)
        {
            var faults = fault.Message;
            return [new(name, _ => throw new FormatException(faults)), new(voices, _ => throw new FormatException("its script can't be read"))];
        }
    }

    /// <summary>Returns the work of a scene that was made in the game's editor.</summary>
    internal static Work EditedScene(string id, string file, byte[] script)
    {
        MirelQuorin.Stories.ScriptFile.Read(script, out var fault);
        return fault == null ? Script("stories/" + id, file, script) : new("stories/" + id, _ => throw new FormatException($"{id}.bin: {fault}"));
    }

    static Work Script(string name, string file, byte[] script) => new(name, folder =>
    {
        var target = $"{folder}/files/{file}";
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.WriteAllBytes(target, script);
    }, .1f);

    static Action<string> Voices(string id, List<(string Speaker, string Text)> lines) => folder => CueSheets.WriteStory(folder, id, lines);
}
