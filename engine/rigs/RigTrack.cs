namespace Engine;

/// <summary>A clip on one of a player's tracks.</summary>
public sealed class RigTrack
{
    internal readonly ClipPlan Plan;
    internal readonly int[] ValuesAt, PicturesAt, OrderAt;
    internal float Time;
    internal int NextEvent;

    internal RigTrack(RigPlayer player, int number, ClipPlan plan, bool loop)
    {
        (Player, Number, Plan, Loop) = (player, number, plan, loop);
        ValuesAt = new int[plan.Values.Length];
        PicturesAt = new int[plan.Pictures.Length];
        OrderAt = new int[plan.Order.Length];
    }

    public RigPlayer Player { get; }
    public Rig? Rig => Player.Rig;
    public int Number { get; }
    public string Clip => Plan.Name;
    public bool Loop { get; }

    internal Action? Finished;
    internal Action<string>? EventPassed;

    /// <summary>Adds an action that runs when the clip ends, and after each round of a loop, unless another clip has replaced this one before.</summary>
    public RigTrack Then(Action next)
    {
        Finished += next;
        return this;
    }

    /// <summary>Adds a handler for the clip's events.</summary>
    public RigTrack On(Action<string> handler)
    {
        EventPassed += handler;
        return this;
    }

    /// <summary>Whether the clip has ended and shows its last frame.</summary>
    public bool Ended { get; internal set; }

    /// <summary>The time within the clip. Between a step and its events, the time of a loop may be beyond the end.</summary>
    internal float Now => Time < Plan.Length ? Time : Loop ? Time - Plan.Length : Plan.Length;

    /// <summary>Begins the first round at this part of the clip. Earlier events are skipped.</summary>
    internal void Skip(float part)
    {
        Time = part * Plan.Length;
        while (NextEvent < Plan.Events.Length && Plan.Events[NextEvent].Time < Time) NextEvent++;
    }
}
