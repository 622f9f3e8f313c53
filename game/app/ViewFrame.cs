namespace MirelQuorin;

public enum Header { None, Status, Title, Stamina }

/// <summary>The header and the menus around a view.</summary>
/// <param name="Counter">Whether the title header shows the count of an item or a currency.</param>
/// <param name="HomeButton">Whether the home button is shown.</param>
/// <param name="MenuButton">Whether the menu button is shown.</param>
public sealed record ViewFrame(
    Header Header, string Title = "", bool Counter = false, bool HomeButton = false, bool Back = false, bool MenuButton = false)
{
    public static readonly ViewFrame None = new(Header.None);
    public static readonly ViewFrame Shop = Full("交換所", true);

    public static ViewFrame Full(string title, bool counter = false) => new(Header.Title, title, counter, true, true, true);
}
