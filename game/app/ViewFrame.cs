namespace MirelQuorin;

public enum Header { None, Status, Title, Stamina }

/// <summary>Which header and which menus stand round a view.</summary>
/// <param name="Counter">The number of a thing or a currency in the title header.</param>
/// <param name="Menus">The buttons beside the menu.</param>
public sealed record ViewFrame(
    Header Header, string Title = "", bool Counter = false, bool Menus = false, bool Back = false, bool Side = false)
{
    public static readonly ViewFrame None = new(Header.None);
    public static readonly ViewFrame Shop = Whole("交換所", true);

    public static ViewFrame Whole(string title, bool counter = false) => new(Header.Title, title, counter, true, true, true);
}
