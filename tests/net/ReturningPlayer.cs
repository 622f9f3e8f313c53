namespace MirelQuorin.Tests;

/// <summary>The folder of a player who has played before: all content is there.</summary>
public sealed class ReturningPlayer : IDisposable
{
    public ReturningPlayer() => Play("tests/net/first-start.txt");

    public string Folder { get; } = Directory.CreateTempSubdirectory("mirelquorin-played-").FullName;

    /// <summary>Returns the path under which a picture like "34/1/100003_s.png" is saved.</summary>
    public string FileOf(string picture)
    {
        Assert.True(ContentPath.TryParse(picture, out var path));
        return Path.Combine(Folder, "files" + Path.ChangeExtension(path.Local, ".dat"));
    }

    public void Play(string script, string steps = "") =>
        DrivenGame.Play($"{script} --data \"{Folder}\" --size 640x360 --speed 6", steps);

    public void Dispose() => Directory.Delete(Folder, true);
}
