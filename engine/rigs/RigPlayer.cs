namespace Engine;

/// <summary>
/// Plays the clips of a rig. A missing rig or clip shows nothing, but still raises one event after a quarter of a second and ends after half a
/// second, so that waiting code continues.
/// </summary>
public sealed partial class RigPlayer
{
    const float LongestStep = 1 / 60f, Late = .0001f;

    readonly List<RigTrack?> tracks = [];
    RigPlan plan = RigPlan.Nothing;

    public RigPlayer(RigModel? data = null) => Reset(data);

    public RigModel? Data { get; private set; }

    /// <summary>The component to which this player belongs, if any.</summary>
    public Rig? Rig { get; init; }

    /// <summary>Playing speed; 1 is the normal one. The speed of game time applies as well.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether the rig is mirrored.</summary>
    public bool Flip { get; set; }

    /// <summary>The part of a loop at which it starts. Different values keep figures of one kind from breathing and blinking in unison.</summary>
    public float Phase { get; set; }

    /// <summary>Raised when a clip begins on a track.</summary>
    public event Action<RigTrack>? Start;

    /// <summary>Raised when a clip passes one of its events, with the event's name.</summary>
    public event Action<RigTrack, string>? Event;

    /// <summary>Raised when a clip ends, and after each round of a loop.</summary>
    public event Action<RigTrack>? Complete;

    /// <summary>Resets the player: at rest, without tracks and handlers.</summary>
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
    /// Plays a clip from its beginning, or a loop from its <see cref="Phase"/>. Higher tracks override the values of lower ones for which they have
    /// keys.
    /// </summary>
    /// <param name="mix">Seconds of blending from the last pose; by default the rig's own value.</param>
    public RigTrack Play(int track, string clip, bool loop = false, float? mix = null)
    {
        while (tracks.Count <= track) tracks.Add(null);
        if (Data != null && !Data.Clips.ContainsKey(clip)) Log.ErrorOnce($"{Data.Name}: there is no clip {clip}");
        var playing = new RigTrack(this, track, plan.Clip(clip), loop);
        if (loop) playing.Skip(Phase);
        tracks[track] = playing;
        mixing = mix ?? plan.Mix;
        StartMixing();
        Start?.Invoke(playing);
        return playing;
    }

    /// <summary>Stops a track without raising events. If no track is left, the last pose stays.</summary>
    public void Clear(int track)
    {
        if (Playing(track) == null) return;
        tracks[track] = null;
        mixing = plan.Mix;
        StartMixing();
    }

    /// <summary>Returns the clip on a track. It stays there after its end and shows its last frame.</summary>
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
            var clipEvent = clip.Events[track.NextEvent++];
            Event?.Invoke(track, clipEvent.Name);
            track.EventPassed?.Invoke(clipEvent.Name);
            // A handler may have started another clip.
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
