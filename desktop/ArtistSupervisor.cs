using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Runs the artist to generate the missing content, restarts it if it is killed, and reports the progress to the screens.</summary>
/// <param name="whole">Whether to wait for all content, as a requested scene needs it, or only for that of the title.</param>
sealed class ArtistSupervisor(bool whole, Action begin, Action addTheme) : IDisposable
{
    ArtistProcess? artist;
    bool begun;

    /// <summary>The progress when the last artist ended early, and the number of processors for the next one.</summary>
    int reached, processors;

    public void DrawMissing()
    {
        if (Installation.IsDrawn) begin();
        else if (StartTrouble.Find(Installation.Content) is { } trouble) StartTrouble.Show(trouble, DrawMissing, Installation.Content);
        else
        {
            (reached, processors) = (-1, Environment.ProcessorCount);
            ArtistAtWork.Works = null;
            Stage.Load(ArtistAtWork.Scene);
            if (Installation.Halfway is { } before) Follow(before);
            Call();
        }
    }

    void Call()
    {
        ContentsMaking.Again = null;
        try
        {
            artist?.Dispose();
            artist = new(Follow, End, processors);
        }
        catch (Exception fault) when (fault is System.ComponentModel.Win32Exception or IOException)
        {
            Log.Error(fault.Message);
            Fail();
        }
    }

    void Follow(Progress progress)
    {
        if (!begun && !whole && progress.CanOpen)
        {
            begun = true;
            begin();
        }
        if (begun) ContentsMaking.Share = progress.Share;
        else ArtistAtWork.Works = whole ? progress.All : progress.Title;
    }

    void End(bool tryAgain)
    {
        var progress = artist!.Progress;
        if (begun) addTheme();
        if (tryAgain && (progress.All.Done > reached || processors > 1))
        {
            // The artist may have run out of memory, so the next one uses half as many processors. Finished works are kept.
            (reached, processors) = (progress.All.Done, Math.Max(1, processors / 2));
            Call();
        }
        else if (begun && tryAgain || !progress.CanOpen) Fail();
        else
        {
            // Works with mistakes may be missing; they are in the log, and the next start tries them again.
            if (!begun) begin();
            ContentsMaking.Share = null;
        }
    }

    void Fail() => ContentsMaking.Again = begun ? Call : DrawMissing;

    public void Dispose() => artist?.Dispose();
}
