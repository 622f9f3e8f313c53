using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// One archive for each kind of quests in the list: a poster that moves. Events have more in theirs, see events/.
/// </summary>
static class Events
{
    static readonly (string Group, string Poster)[] groups =
        [("100000", "story"), ("200000", "projector"), ("400000", "doors"), ("500000", "forest")];

    public static IEnumerable<Work> All(string fingerprint)
    {
        foreach (var (group, poster) in groups)
            yield return new("posters/group_" + group, fingerprint, folder =>
            {
                using var archive = new Archive($"{folder}/files/50/quest/{group}_quest.aba");
                Banner(archive, group + "_bn_SkeletonData", Posters.Get(poster));
                if (group == "500000") Rewards.SaveForest(archive);
            }, 3);
    }

    /// <summary>The poster itself, with sparks that swing on their threads before it.</summary>
    public static void Banner(Archive archive, string name, Poster poster)
    {
        const int wide = 720, high = 300;
        using var rig = new EffectRig(1000);
        rig.Part("sheet", paper =>
        {
            using var picture = poster.Draw(wide, high, true);
            using var image = SKImage.FromBitmap(picture);
            paper.Canvas.DrawImage(image, -wide / 2, -high / 2, new SKSamplingOptions());
        }, rim: true);
        (float X, float Y, float R)[] sparks = [(-330, -112, 12), (-30, -60, 13), (326, -30, 16), (40, 112, 9), (-150, 118, 10)];
        for (var i = 0; i < sparks.Length; i++)
        {
            var (x, y, r) = sparks[i];
            rig.Part("spark" + i, paper =>
            {
                using var spark = Shapes.Spark(x, y, r);
                paper.Cut(spark, new Sheet(Tint.Hex("fbeecb")) { Height = .5f, Grain = .3f, EdgeWidth = 1 });
            }, x, y);
        }
        rig.Clip($"[loop 4.8 loop]");
        for (var i = 0; i < sparks.Length; i++)
        {
            var late = .4f * i;
            rig.Clip($"spark{i}.r 0:0 {.6f + late}:9 {1.6f + late}:-9 {2.6f + late}:5 4.8:0");
            // Each catches the light once in a round.
            rig.Clip($"spark{i}.size 0:1 {.7f + late}:1 {.86f + late}:1.5 {1.05f + late}:1 4.8:1");
        }
        rig.Save(archive, name);
    }
}
