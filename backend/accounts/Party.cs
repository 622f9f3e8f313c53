namespace MirelQuorin.Backend;

/// <summary>One of a player's parties: a formation and who stands at its positions, null where nobody does.</summary>
public class Party
{
    public string Formation = "";
    public string?[] Styles = new string?[Places];

    /// <summary>So many places are free on purpose: the player has sent somebody off, or wanted one colour alone.</summary>
    public int KeptFree;

    public const int Places = 5;

    public int Free => Styles.Count(style => style == null);

    /// <summary>Whoever comes goes on stage, if there is room and no other costume of the same Mirel stands there.</summary>
    public void Join(Style style, Master master)
    {
        var place = Array.IndexOf(Styles, null);
        if (place < 0 || Free <= KeptFree) return;
        if (!Styles.OfType<string>().Any(member => master.Styles[member].chara_id == style.chara_id)) Styles[place] = style.style_id;
    }
}
