namespace Engine;

/// <summary>A clip while it plays on one of a player's tracks.</summary>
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
    internal Action<string>? Happened;

    /// <summary>What is to follow when the clip has come to its end. If something else is played before, nothing does.</summary>
    public RigTrack Then(Action next)
    {
        Finished += next;
        return this;
    }

    /// <summary>What is to happen at the clip's events.</summary>
    public RigTrack On(Action<string> happening)
    {
        Happened += happening;
        return this;
    }

    /// <summary>Rests on its last frame.</summary>
    public bool Ended { get; internal set; }

    /// <summary>The time within the clip. Between a step and its events a loop may have passed the end.</summary>
    internal float Now => Time < Plan.Length ? Time : Loop ? Time - Plan.Length : Plan.Length;

    /// <summary>What lies before this part of the clip is left out in the first round, with its events.</summary>
    internal void Skip(float part)
    {
        Time = part * Plan.Length;
        while (NextEvent < Plan.Events.Length && Plan.Events[NextEvent].Time < Time) NextEvent++;
    }
}
