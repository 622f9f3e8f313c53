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

    /// <summary>Rests on its last frame.</summary>
    public bool Ended { get; internal set; }

    /// <summary>The time within the clip. Between a step and its events a loop may have passed the end.</summary>
    internal float Now => Time < Plan.Length ? Time : Loop ? Time - Plan.Length : Plan.Length;
}
