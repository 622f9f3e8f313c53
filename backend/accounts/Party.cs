namespace MirelQuorin.Backend;

/// <summary>One of a player's parties: a formation, and the Style at each of its positions, or null.</summary>
public class Party
{
    public string Formation = "";
    public string?[] Styles = new string?[Places];

    /// <summary>Number of places that the player has left free on purpose, by removing a member or by choosing a single colour.</summary>
    public int KeptFree;

    public const int Places = 5;

    public int Free => Styles.Count(style => style == null);

    /// <summary>Adds a Style to the party, if there is room and the party has no other Style of the same character.</summary>
    public void Join(Style style, Master master)
    {
        var place = Array.IndexOf(Styles, null);
        if (place < 0 || Free <= KeptFree) return;
        if (!Styles.OfType<string>().Any(member => master.Styles[member].chara_id == style.chara_id)) Styles[place] = style.style_id;
    }
}
