using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Has the missing content drawn, by another artist where one is ended, and tells the screens how far it is.</summary>
/// <param name="whole">Whoever asked for a scene wants all to be there. The title opens as soon as its own pictures are.</param>
sealed class ArtistSupervisor(bool whole, Action begin, Action addTheme) : IDisposable
{
    ArtistProcess? artist;
    bool begun;

    /// <summary>How much was done when the last artist ended before all was, and how many processors the next one may use.</summary>
    int reached, processors;

    public void DrawMissing()
    {
        if (House.IsDrawn) begin();
        else if (StartTrouble.Find(House.Content) is { } trouble) StartTrouble.Show(trouble, DrawMissing, House.Content);
        else
        {
            (reached, processors) = (-1, Environment.ProcessorCount);
            ArtistAtWork.Works = null;
            Stage.Load(ArtistAtWork.Scene);
            if (House.Halfway is { } before) Follow(before);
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
            // Perhaps it wanted more memory than there is: half as many works beside each other need less. What is drawn stays.
            (reached, processors) = (progress.All.Done, Math.Max(1, processors / 2));
            Call();
        }
        else if (begun && tryAgain || !progress.CanOpen) Fail();
        else
        {
            // Something may be missing, of which the log tells. The next start tries again.
            if (!begun) begin();
            ContentsMaking.Share = null;
        }
    }

    void Fail() => ContentsMaking.Again = begun ? Call : DrawMissing;

    public void Dispose() => artist?.Dispose();
}
