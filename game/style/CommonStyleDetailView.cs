namespace MirelQuorin;

/// <summary>One Style, seen from any scene.</summary>
public sealed class CommonStyleDetailView : Overlay<CommonStyleDetailView>
{
    public void Init(StyleEntity.StyleInfo styleInfo) { }
}
