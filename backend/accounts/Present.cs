namespace MirelQuorin.Backend;

/// <summary>Something that lies, or lay, in the present box.</summary>
public class Present
{
    public string Id = "";
    public string Title = "";
    public int RewardType;
    public string RewardId;
    public int Count;
    public DateTime Since;
    public bool Received;

    /// <summary>When it was received. Of what was received long ago nobody knows.</summary>
    public DateTime Taken;
}
