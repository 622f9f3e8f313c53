namespace Engine;

/// <summary>
/// Plays the clips of a rig. Missing rigs and clips have no picture, but report one event after a quarter of a second and their end
/// after half a second: whoever waits for them goes on.
/// </summary>
public sealed partial class RigPlayer
{
    const float LongestStep = 1 / 60f, Late = .0001f;

    readonly List<RigTrack?> tracks = [];
    RigPlan plan = RigPlan.Nothing;

    public RigPlayer(RigModel? data = null) => Reset(data);

    public RigModel? Data { get; private set; }

    /// <summary>The component that it plays for, if any.</summary>
    public Rig? Rig { get; init; }

    /// <summary>1: as drawn; the game's own speed comes on top.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Turned to the other side.</summary>
    public bool Flip { get; set; }

    /// <summary>The part of a loop after which it begins. Two of one kind side by side would breathe and blink as one.</summary>
    public float Phase { get; set; }

    /// <summary>A clip began on a track.</summary>
    public event Action<RigTrack>? Start;

    /// <summary>A clip passed one of its events, whose name comes with it.</summary>
    public event Action<RigTrack, string>? Event;

    /// <summary>A clip came to its end; a loop does so in every round.</summary>
    public event Action<RigTrack>? Complete;

    /// <summary>Begins anew: at rest, with no tracks and no handlers.</summary>
    public void Reset(RigModel? data)
    {
        Data = data;
        plan = data?.Plan ?? RigPlan.Nothing;
        (Start, Event, Complete, Speed) = (null, null, null, 1);
        tracks.Clear();
        ResetPose();
        ResetPictures();
    }

    /// <summary>
    /// Plays a clip from its beginning, a loop from its <see cref="Phase"/>. Higher tracks hold over lower ones, for the values that they have
    /// keys for.
    /// </summary>
    /// <param name="mix">Seconds from the last pose into this clip; without them the rig's own.</param>
    public RigTrack Play(int track, string clip, bool loop = false, float? mix = null)
    {
        while (tracks.Count <= track) tracks.Add(null);
        if (Data != null && !Data.Clips.ContainsKey(clip)) Log.ErrorOnce($"{Data.Name}: there is no clip {clip}");
        var playing = new RigTrack(this, track, plan.Clip(clip), loop);
        if (loop) playing.Skip(Phase);
        tracks[track] = playing;
        mixing = mix ?? plan.Mix;
        LeaveFromHere();
        Start?.Invoke(playing);
        return playing;
    }

    /// <summary>Stops a track without a word. With no track left the last pose stays.</summary>
    public void Clear(int track)
    {
        if (Playing(track) == null) return;
        tracks[track] = null;
        mixing = plan.Mix;
        LeaveFromHere();
    }

    /// <summary>What plays on a track, or rests there on its last frame.</summary>
    public RigTrack? Playing(int track) => track < tracks.Count ? tracks[track] : null;

    public void Update(float seconds)
    {
        seconds *= Speed;
        if (!(seconds > 0)) return;
        var steps = (int)MathF.Ceiling(seconds / LongestStep - .01f);
        for (var i = 0; i < steps; i++) Step(seconds / steps);
    }

    void Step(float seconds)
    {
        foreach (var track in tracks)
            if (track is { Ended: false }) track.Time += seconds;
        Pose(seconds);
        for (var i = 0; i < tracks.Count; i++)
            if (tracks[i] is { Ended: false } track) Notify(track);
    }

    void Notify(RigTrack track)
    {
        var clip = track.Plan;
        while (track.NextEvent < clip.Events.Length && clip.Events[track.NextEvent].Time <= track.Time + Late)
        {
            var happening = clip.Events[track.NextEvent++];
            Event?.Invoke(track, happening.Name);
            track.Happened?.Invoke(happening.Name);
            // A handler may have played something else.
            if (Playing(track.Number) != track) return;
        }
        if (track.Time < clip.Length - Late) return;
        track.NextEvent = 0;
        if (track.Loop) track.Time = Math.Max(0, track.Time - clip.Length);
        else track.Ended = true;
        Complete?.Invoke(track);
        if (Playing(track.Number) == track) track.Finished?.Invoke();
    }
}
