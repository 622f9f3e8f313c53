using SkiaSharp;

namespace MirelQuorin.Artist.Monsters;

static class MonsterWork
{
    static readonly (string Name, Func<bool, Monster> Make)[] all = [("ink", strong => new InkDrop(strong)), ("moth", strong => new LanternMoth(strong)),
        ("stag", strong => new Stag(strong)), ("cards", strong => new CardKnight(strong)),
        ("frog", strong => new FrogKing(strong)), ("dragon", strong => new CurtainDragon(strong))];

    /// <summary>Pages to look at, drawn with --book DIR.</summary>
    public static IEnumerable<Work> Book()
    {
        foreach (var (name, make) in all)
            yield return new($"monsters/{name}", Sources.Fingerprint("monsters/"), folder =>
            {
                foreach (var strong in new[] { false, true })
                {
                    using var whole = make(strong).Whole();
                    whole.Save($"{folder}/monster_{name}{(strong ? "_strong" : "")}.png");
                }
            });
    }
}
