using System.Text.Json;

namespace MirelQuorin;

/// <summary>The scene on the front page of an event: animated figures behind a foreground.</summary>
public sealed class EventStage : Component
{
    sealed record Part(string Image, string Chara, float X, float Y, float Scale, bool Flip, string? Clip);

    static readonly JsonSerializerOptions form = new(JsonSerializerDefaults.Web);

    Template _Performer;
    Image _Front;
    string shown = "";

    /// <param name="half">"2": the event's second half, which can have a foreground of its own.</param>
    public void Init(Archive? archive, string group, string half)
    {
        EventPicture.Show(_Front, archive, $"{group}_front_{half}", group + "_front");
        if (shown == group && archive != null) return;
        // Without its archive the scene is empty. It is filled once the archive has been loaded.
        shown = archive == null ? "" : group;
        _Performer.Fill(ReadParts(archive, group), (Figure figure, Part part) =>
        {
            figure.Object.Position = new(part.X, part.Y);
            figure.Object.Scale = new(part.Scale);
            figure.Flip = part.Flip;
            if (part.Clip != null) figure.StartingAnimation = part.Clip;
            // Figures that aren't Styles are in the event's own archive.
            if (part.Chara == "") figure.Data = RigModel.Load(archive!, part.Image + FileConstants.FILE_OPTION_STYLE + FileConstants.FILE_RIG_DATA);
            else figure.Load(part.Image, part.Chara);
        });
    }

    static List<Part> ReadParts(Archive? archive, string group) =>
        archive?.Read(group + "_cast.json") is { } text ? JsonSerializer.Deserialize<List<Part>>(text, form)! : [];
}
