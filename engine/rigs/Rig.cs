namespace Engine;

/// <summary>A figure or an effect. It stands on the pivot of its object, whatever the object's size.</summary>
public class Rig : Component, ITinted
{
    RigModel? data;
    bool begins;

    public Rig() => State = new RigPlayer { Rig = this };

    /// <summary>Plays the rig's clips and raises their events.</summary>
    public RigPlayer State { get; }

    /// <summary>The rig that is shown. Setting another one calls <see cref="Initialize"/>.</summary>
    public RigModel? Data
    {
        get => data;
        set
        {
            if (data == value) return;
            data = value;
            Initialize();
        }
    }

    /// <summary>The clip that is played whenever the object is shown, unless another clip has been started by then.</summary>
    [XmlName("play")] public string StartingAnimation { get; set; } = "";
    public bool Loop { get; set; }

    /// <summary>Mirrors the rig, from the next <see cref="Initialize"/> on.</summary>
    public bool Flip { get; set; }

    /// <summary>If false, the rig is neither drawn nor animated. Its clip continues when this is true again.</summary>
    public bool Enabled { get; set; } = true;

    public Clock Clock { get; set; } = Clock.Game;
    public Rgba Color { get; set; } = Rgba.White;

    /// <summary>Draws with additive blending.</summary>
    public bool Glows { get; set; }

    /// <summary>Darkness of the shadow that it casts on the scene, from 0 to 1.</summary>
    public float Shadow { get; set; }

    /// <summary>Raised when a clip ends, and after each round of a loop.</summary>
    [XmlName("end")] public event Action? Ended;

    /// <summary>Resets the rig: at rest, without clips, with its default pictures. Handlers that were added to <see cref="State"/> are removed.</summary>
    public void Initialize()
    {
        State.Reset(data);
        State.Flip = Flip;
        State.Complete += _ => Ended?.Invoke();
        begins = true;
    }

    /// <summary>Shows the object and plays a clip once, from its beginning.</summary>
    public RigTrack Perform(string clip)
    {
        Enabled = true;
        Object.Show();
        begins = false;
        return State.Play(0, clip);
    }

    /// <summary>Shows one of the rig's pictures in a slot, if the rig has both.</summary>
    public void ShowPicture(string slot, string picture)
    {
        if (data?.Slots.Find(one => one.Name == slot)?.Pics.ContainsKey(picture) == true) State.SetPicture(slot, picture);
    }

    /// <summary>Like <see cref="Perform"/>, but the clip advances in this very frame, since its first moment shows hardly any movement.</summary>
    public RigTrack PerformNow(string clip)
    {
        var track = Perform(clip);
        State.Update(Frame.Delta(Clock));
        return track;
    }

    protected internal override void OnCreate()
    {
        if (data == null) Initialize();
    }

    protected internal override void OnShow() => begins = true;

    protected internal override void OnAnimate()
    {
        if (!Enabled) return;
        Begin();
        State.Update(Frame.Delta(Clock));
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (!Enabled) return;
        // A rig that is shown late in a frame must not be drawn at rest first.
        Begin();
        var tint = Color.Premultiplied(alpha);
        if (Glows) tint.A = 0;
        State.Draw(batch, place, tint, Glows ? 0 : Shadow);
    }

    void Begin()
    {
        if (!begins) return;
        begins = false;
        if (StartingAnimation != "" && (State.Playing(0) is not { } playing || playing.Clip == StartingAnimation))
            State.Play(0, StartingAnimation, Loop);
    }
}
