namespace MirelQuorin.Backend;

/// <summary>A present that is, or was, in the present box.</summary>
public class Present
{
    public string Id = "";
    public string Title = "";
    public int RewardType;
    public string RewardId;
    public int Count;
    public DateTime Since;
    public bool Received;

    /// <summary>When the present was received. Not set if that was long ago.</summary>
    public DateTime Taken;
}
