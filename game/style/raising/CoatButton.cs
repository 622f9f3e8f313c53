namespace MirelQuorin;

/// <summary>One awakening, shown as a button on a strip of cloth.</summary>
public sealed class CoatButton : Component
{
    public enum Seam { Open, Chosen, Sewn }

    Label _Level;
    Seam? seam;

    public void Init(string level) => _Level.Text = level;

    public void Show(Seam now)
    {
        if (now == Seam.Chosen && seam == Seam.Open) Object.Play("drop");
        seam = now;
        Object.State = now switch { Seam.Sewn => "sewn", Seam.Chosen => "chosen", _ => "" };
    }

    /// <summary>Shows a chosen button as sewn on.</summary>
    public void Fasten()
    {
        if (seam == Seam.Chosen) Show(Seam.Sewn);
    }
}
