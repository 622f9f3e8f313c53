namespace Engine;

/// <summary>A set of sounds, registered under a name while it is needed.</summary>
public sealed class CueSheet
{
    static readonly Dictionary<string, CueSheet> sheets = [];

    Dictionary<int, Cue> cues = [];

    CueSheet(string name) => Name = name;

    public string Name { get; }

    /// <summary>True until the sheet has been read. It counts as registered from the start, but can't be heard before.</summary>
    public bool Loading { get; private set; } = true;

    /// <summary>Whether any sheet is still being read.</summary>
    internal static bool Busy => sheets.Values.Any(sheet => sheet.Loading);

    /// <summary>Reads a sheet in the background. A missing or damaged one is logged and becomes an empty sheet, so that nothing waits for it.</summary>
    public static CueSheet Register(string name, string acbPath, string awbPath)
    {
        if (sheets.TryGetValue(name, out var known)) return known;
        var sheet = sheets[name] = new(name);
        Task.Run(() =>
        {
            Cue[] read = [];
            try
            {
                read = CueSheetFile.Read(File.ReadAllBytes(acbPath), File.ReadAllBytes(awbPath));
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                Log.ErrorOnce($"no sounds from {name}: {fault.Message}");
            }
            Frame.Post(() => sheet.Fill(read));
        });
        return sheet;
    }

    public static CueSheet? Find(string name) => sheets.GetValueOrDefault(name);

    /// <summary>Removes a sheet. Its music stops; effects and voices that are already playing may finish.</summary>
    public static void Remove(string name)
    {
        if (sheets.Remove(name, out var sheet)) Sounds.Unload(sheet);
    }

    public IReadOnlyCollection<Cue> Cues => cues.Values;
    public Cue? this[int cue] => cues.GetValueOrDefault(cue);

    void Fill(Cue[] read)
    {
        foreach (var cue in read)
        {
            if (!cues.TryAdd(cue.Id, cue)) Log.Error($"{Name} has cue {cue.Id} twice");
            // Effects are decoded now, so that a tap is heard at once. There are too many voices for that, and they may start a little later.
            if (cue.Category != SoundCategory.Effect) continue;
            foreach (var wave in cue.Waves)
                if (wave.IsShort) wave.Prepare();
        }
        Loading = false;
    }

    internal void Release()
    {
        foreach (var cue in cues.Values)
            foreach (var wave in cue.Waves) wave.Release();
    }
}
