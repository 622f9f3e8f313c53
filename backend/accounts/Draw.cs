namespace MirelQuorin.Backend;

/// <summary>A draw in the player's history.</summary>
public class Draw
{
    public string Group = "";
    public DateTime Since;
    public List<DrawnThing> Things = [];

    /// <summary>The storefront payment that it was made for, or null.</summary>
    public string? Payment;
}

/// <summary>One thing that was drawn. A Style that the player already had was exchanged for something else.</summary>
public class DrawnThing
{
    public int Type;
    public string Id;
    public int Count = 1;

    /// <summary>Rarity of the prize, which may be higher than that of the thing itself.</summary>
    public int Rarity;
    public string? Change;
    public int ChangeCount;
}
