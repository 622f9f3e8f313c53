namespace MirelQuorin.Backend;

/// <summary>One of a player's parties: a formation and who stands at its positions, null where nobody does.</summary>
public class Party
{
    public string Formation = "";
    public string?[] Styles = new string?[Places];

    /// <summary>The player has left places free on purpose: by sending somebody off, or by choosing one colour alone.</summary>
    public bool IsClosed;

    public const int Places = 5;

    public void Free(int place) => (Styles[place], IsClosed) = (null, true);

    /// <summary>Whoever comes goes on stage, if there is room and no other costume of the same Mirel stands there.</summary>
    public void Join(Style style, Master master)
    {
        if (IsClosed) return;
        var place = Array.IndexOf(Styles, null);
        if (place >= 0 && !Styles.OfType<string>().Any(member => master.Styles[member].chara_id == style.chara_id)) Styles[place] = style.style_id;
    }
}
