using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Stages.Theatre;

namespace MirelQuorin.Artist.Stories;

/// <summary>The frame of every scene: the troupe's curtains, and the board behind which the figures stand.</summary>
sealed class Proscenium : PaintedStage
{
    const int FrontBoard = 940;

    public override IEnumerable<StageLayer> CreateLayers()
    {
        yield return new("left", 1, Side);
        yield return new("right", 1, paper => paper.Mirrored(() => Side(paper)));
        yield return new("front", 1, paper => Front(paper, FrontBoard));
    }

    static void Side(Paper paper) => Curtain(paper, 124, 66, 40, 800, 5, false, .32f);
}
