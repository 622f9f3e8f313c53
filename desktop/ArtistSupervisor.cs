using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Runs the artist to generate the missing content, restarts it if it is killed, and reports the progress to the screens.</summary>
/// <param name="waitForAll">Whether to wait for all content, as a requested scene needs it, or only for that of the title.</param>
sealed class ArtistSupervisor(Host host, bool waitForAll, Action startGame, Action addTheme) : IDisposable
{
    ArtistProcess? artist;
    bool gameStarted;

    /// <summary>The progress when the last artist ended early, and the number of processors for the next one.</summary>
    int reached, processors;

    public void GenerateMissing()
    {
        if (Installation.IsUpToDate) startGame();
        else if (StartTrouble.FindWriteError(Installation.Content) is { } trouble) StartTrouble.Show(trouble, GenerateMissing, Installation.Content);
        else
        {
            (reached, processors) = (-1, Environment.ProcessorCount);
            ArtistAtWork.Progress = null;
            Stage.Load(ArtistAtWork.Scene);
            if (Installation.SavedProgress is { } before) ShowProgress(before);
            StartArtist();
        }
    }

    void StartArtist()
    {
        ContentGeneration.Resume = null;
        try
        {
            artist?.Dispose();
            artist = new(ShowProgress, OnArtistExit, processors);
            host.SharesProcessor = true;
        }
        catch (Exception fault) when (fault is System.ComponentModel.Win32Exception or IOException)
        {
            Log.Error(fault.Message);
            Fail();
        }
    }

    void ShowProgress(Progress progress)
    {
        if (!gameStarted && !waitForAll && progress.CanOpen)
        {
            gameStarted = true;
            startGame();
        }
        if (gameStarted) ContentGeneration.Progress = progress.Share;
        else ArtistAtWork.Progress = waitForAll ? progress.All : progress.Title;
    }

    void OnArtistExit(bool tryAgain)
    {
        host.SharesProcessor = false;
        var progress = artist!.Progress;
        if (gameStarted) addTheme();
        ContentGeneration.IsDiskFull = artist.IsDiskFull;
        if (artist.IsDiskFull && !gameStarted) StartTrouble.ShowDiskFull(GenerateMissing, Installation.Content);
        else if (tryAgain && !artist.IsDiskFull && (progress.All.Done > reached || processors > 1))
        {
            // The artist may have run out of memory, so the next one uses half as many processors. Finished works are kept.
            (reached, processors) = (progress.All.Done, Math.Max(1, processors / 2));
            StartArtist();
        }
        else if (gameStarted && tryAgain || !progress.CanOpen) Fail();
        else
        {
            // Works with mistakes may be missing; they are in the log, and the next start tries them again.
            if (!gameStarted) startGame();
            ContentGeneration.Progress = null;
        }
    }

    void Fail() => ContentGeneration.Resume = gameStarted ? StartArtist : GenerateMissing;

    public void Dispose() => artist?.Dispose();
}
