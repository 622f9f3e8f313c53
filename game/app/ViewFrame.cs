namespace MirelQuorin;

public enum Header { None, Status, Title, Stamina }

/// <summary>The header and the menus around a view.</summary>
/// <param name="Counter">Whether the title header shows the count of an item or a currency.</param>
/// <param name="Menus">Whether the home button is shown.</param>
/// <param name="Side">Whether the menu button is shown.</param>
public sealed record ViewFrame(
    Header Header, string Title = "", bool Counter = false, bool Menus = false, bool Back = false, bool Side = false)
{
    public static readonly ViewFrame None = new(Header.None);
    public static readonly ViewFrame Shop = Whole("交換所", true);

    public static ViewFrame Whole(string title, bool counter = false) => new(Header.Title, title, counter, true, true, true);
}
