namespace Engine;

/// <summary>The sounds of one occasion, registered under a name while they are needed.</summary>
public sealed class CueSheet
{
    static readonly Dictionary<string, CueSheet> sheets = [];

    Dictionary<int, Cue> cues = [];

    CueSheet(string name) => Name = name;

    public string Name { get; }

    /// <summary>A sheet counts as registered at once, but sounds only when it is read.</summary>
    public bool Loading { get; private set; } = true;

    /// <summary>Whether a sheet is still being read.</summary>
    internal static bool Busy => sheets.Values.Any(sheet => sheet.Loading);

    /// <summary>Reads a sheet in the background. A missing or damaged one is logged and becomes a sheet without sounds, so that nobody waits for it.</summary>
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

    /// <summary>Its music stops. An effect or a voice that sounds already may finish.</summary>
    public static void Remove(string name)
    {
        if (sheets.Remove(name, out var sheet)) Sounds.Leave(sheet);
    }

    public IReadOnlyCollection<Cue> Cues => cues.Values;
    public Cue? this[int cue] => cues.GetValueOrDefault(cue);

    void Fill(Cue[] read)
    {
        foreach (var cue in read)
        {
            if (!cues.TryAdd(cue.Id, cue)) Log.Error($"{Name} has cue {cue.Id} twice");
            // A tap must be heard at once. Voices are many, and may take a moment.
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
