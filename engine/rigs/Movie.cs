namespace Engine;

public enum MovieStatus { Stopped, Loading, Playing, Ended }

/// <summary>
/// Plays a movie in the rectangle of its object. A movie file is an archive with one rig, drawn for 1920 × 1080 points round its root;
/// the rig's only clip is the movie. A missing or damaged movie ends in the next frame.
/// </summary>
public sealed class Movie : Component, ITinted
{
    readonly RigPlayer player = new();
    string source = "";
    bool downloading, begins, playRequested;
    long requestFrame;

    /// <summary>The path of a file, a web address, or the name of a rig of the theme. The first picture is shown at once.</summary>
    [XmlName("src")]
    public string Source
    {
        get => source;
        set
        {
            source = value;
            (downloading, begins, playRequested, Status) = (false, true, false, MovieStatus.Stopped);
            if (value.StartsWith("http://") || value.StartsWith("https://")) Download(value);
            else SetRig(Path.IsPathRooted(value) ? Read(Archive.Open(value)) : RigModel.Find(value));
        }
    }

    /// <summary>Starts the movie when the object is shown, or when <see cref="Source"/> changes while it is shown.</summary>
    [XmlName("play")] public bool PlaysWhenShown { get; set; }

    /// <summary>Repeats the movie without end.</summary>
    public bool Loop { get; set; }
    public bool Paused { get; set; }

    /// <summary>Draws with additive blending.</summary>
    public bool Glows { get; set; }
    public Rgba Color { get; set; } = Rgba.White;
    public Clock Clock { get; set; }
    public MovieStatus Status { get; private set; }

    /// <summary>Raised when the movie has ended or can't be played.</summary>
    [XmlName("end")] public event Action? Ended;

    /// <summary>Plays from the beginning, as soon as the movie is loaded.</summary>
    public void Play()
    {
        (playRequested, begins, Paused, requestFrame) = (true, false, false, Frame.Count);
        Status = MovieStatus.Loading;
    }

    protected internal override void OnShow() => begins = true;

    protected internal override void OnAnimate()
    {
        if (begins && PlaysWhenShown) Play();
        if (playRequested) Start();
        else if (Status == MovieStatus.Playing && !Paused) player.Update(Frame.Delta(Clock));
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var area = Object.Area;
        var tint = Color.Premultiplied(alpha);
        if (Glows) tint.A = 0;
        batch.PushClip(area.Transform(place));
        player.Draw(batch, Matrix3x2.CreateScale(area.Size / Canvas.Area.Size) * Matrix3x2.CreateTranslation(area.Middle) * place, tint);
        batch.PopClip();
    }

    void Start()
    {
        if (downloading || Frame.Count == requestFrame || player.Data is { Ready: false }) return;
        playRequested = false;
        if (Clip is not { } clip)
        {
            End();
            return;
        }
        Status = MovieStatus.Playing;
        player.Play(0, clip, Loop);
    }

    void End()
    {
        Status = MovieStatus.Ended;
        Ended?.Invoke();
    }

    string? Clip => player.Data?.Clips.Keys.FirstOrDefault();

    void SetRig(RigModel? rig)
    {
        player.Reset(rig);
        player.Complete += track =>
        {
            if (!track.Loop) End();
        };
        if (Clip is { } clip) player.Play(0, clip);
    }

    void Download(string address)
    {
        downloading = true;
        SetRig(null);
        Http.Send(new(address) { Owner = this }, answer =>
        {
            if (!answer.IsSuccess) Log.ErrorOnce($"the movie {address} didn't come: {answer.Fault}");
            // The source may have changed during the download.
            if (source != address) return;
            downloading = false;
            SetRig(answer.IsSuccess ? Read(Archive.Open(answer.Body, address)) : null);
        });
    }

    static RigModel? Read(Archive? archive)
    {
        if (archive == null) return null;
        var name = archive.Names.FirstOrDefault(name => name.EndsWith(".rig.json"))?[..^".rig.json".Length];
        var rig = name == null ? null : RigModel.Load(archive, name);
        if (rig == null) archive.Dispose();
        else Pictures.Load(archive, name!, _ => archive.Dispose());
        return rig;
    }
}
