namespace MirelQuorin.Backend;

/// <summary>One of a player's parties: a formation and who stands at its positions, null where nobody does.</summary>
public class Party
{
    public string Formation = "";
    public string?[] Styles = new string?[Places];

    public const int Places = 5;

    /// <summary>Whoever comes goes on stage, if there is room and no other costume of the same Mirel stands there.</summary>
    public void Join(Style style, Master master)
    {
        var place = Array.IndexOf(Styles, null);
        if (place >= 0 && !Styles.OfType<string>().Any(member => master.Styles[member].chara_id == style.chara_id)) Styles[place] = style.style_id;
    }
}
