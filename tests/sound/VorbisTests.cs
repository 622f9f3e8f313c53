using MirelQuorin.Artist;

namespace MirelQuorin.Tests.Artist;

public class VorbisTests
{
    /// <summary>The encoder shares its tables: files that were started at the same moment used to corrupt each other.</summary>
    [Fact]
    public void Sounds_encoded_in_parallel_equal_those_encoded_alone()
    {
        var track = Enumerable.Range(0, Sound.Rate / 4).Select(i => MathF.Sin(i * .05f) * .3f).ToArray();
        (float[][] Channels, float Quality)[] kinds = [([track, track], .3f), ([track, track], .4f), ([track], .1f), ([track], -.1f)];
        var alone = kinds.Select(kind => Vorbis.Encode(kind.Channels, kind.Quality)).ToArray();

        Parallel.For(0, 300, new() { MaxDegreeOfParallelism = 4 }, i =>
            Assert.Equal(alone[i % kinds.Length], Vorbis.Encode(kinds[i % kinds.Length].Channels, kinds[i % kinds.Length].Quality)));
    }
}
