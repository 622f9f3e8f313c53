using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Contact sheets of the figures, for judging them.</summary>
static class FigureBook
{
    public static IEnumerable<Work> Pages()
    {
        foreach (var (id, make) in Cast.Styles)
        {
            yield return new Work("figure/" + id, "", folder =>
                Picture.Draw(1000, 1000, paper => make().Draw(paper), 1, 1, true).Save($"{folder}/{id}.png"));
            yield return new Work("parts/" + id, "", folder => DollRig.Make(make(), 1).Texture.Save($"{folder}/parts_{id}.png"));
        }
    }
}
