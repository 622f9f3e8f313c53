namespace MirelQuorin.Backend;

/// <summary>A draw that was made, as the history tells it.</summary>
public class Draw
{
    public string Group = "";
    public DateTime Since;
    public List<DrawnThing> Things = [];

    /// <summary>The payment at a storefront that it was made for, or null.</summary>
    public string? Payment;
}

/// <summary>One thing that was drawn. A Style that was there already has turned into something else.</summary>
public class DrawnThing
{
    public int Type;
    public string Id;
    public int Count = 1;

    /// <summary>How rare the prize was. It may be more than the thing itself.</summary>
    public int Rarity;
    public string? Change;
    public int ChangeCount;
}
