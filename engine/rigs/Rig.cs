namespace Engine;

/// <summary>A figure or an effect on the stage. It stands on the pivot of its object, whatever size that has.</summary>
public class Rig : Component, ITinted
{
    RigModel? data;
    bool begins;

    public Rig() => State = new RigPlayer { Rig = this };

    /// <summary>What plays, with the events of its clips.</summary>
    public RigPlayer State { get; }

    /// <summary>Another rig begins anew, as after <see cref="Initialize"/>.</summary>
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

    /// <summary>Plays whenever the object is shown, unless something else was played by then.</summary>
    [Word("play")] public string StartingAnimation { get; set; } = "";
    public bool Loop { get; set; }

    /// <summary>Turns the rig to the other side from the next <see cref="Initialize"/> on.</summary>
    public bool Flip { get; set; }

    /// <summary>Off: neither drawn nor moved. What was played waits until it is on again.</summary>
    public bool Enabled { get; set; } = true;

    public Clock Clock { get; set; } = Clock.Game;
    public Ink Color { get; set; } = Ink.White;

    /// <summary>Adds its light to what lies below.</summary>
    public bool Glows { get; set; }

    /// <summary>How dark its shadow on the scene is, from 0 to 1.</summary>
    public float Shadow { get; set; }

    /// <summary>A clip came to its end; a loop does so in every round.</summary>
    [Word("end")] public event Action? Ended;

    /// <summary>Begins anew: at rest, with no tracks, no chosen pictures and none of the handlers that were added to <see cref="State"/>.</summary>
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

    /// <summary>Hangs one of its pictures into a slot, if it has both.</summary>
    public void Put(string slot, string picture)
    {
        if (data?.Slots.Find(one => one.Name == slot)?.Pics.ContainsKey(picture) == true) State.SetPicture(slot, picture);
    }

    /// <summary>The same, on its way in this very frame: no clip shows much at its very beginning.</summary>
    public RigTrack Strike(string clip)
    {
        var track = Perform(clip);
        State.Update(Frame.Delta(Clock));
        return track;
    }

    /// <summary>Where the middle of a slot's picture is on the canvas.</summary>
    public Vector2? SlotPlace(string slot) => State.SlotPlace(slot, Object.World);

    /// <summary>Where the pivot of a bone is on the canvas.</summary>
    public Vector2? BonePlace(string bone) => State.BonePlace(bone, Object.World);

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
        // Who is shown late in a frame must not stand at rest for one picture.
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
