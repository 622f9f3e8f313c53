/*
 * Shortens the label's text when it differs from the result stored last time, so a text that is
 * already cut isn't cut again. Labels whose height fits their content are left alone.
 */
namespace Engine;

/// <summary>Cuts a text that doesn't fit its box and adds three dots.</summary>
public sealed class TextWithEllipsis : Component
{
    string nowText = "", updateText = "";

    protected internal override void OnLateUpdate()
    {
        if (Get<Label>() is not { } label || Object.Extents.Height.By == Extent.Kind.Fit) return;
        nowText = label.Text;
        if (nowText == updateText) return;
        SetTextWithEllipsis(label, nowText);
        nowText = updateText = label.Text;
    }

    public static void SetTextWithEllipsis(Label textComponent, string value)
    {
        var fitting = textComponent.CountFitting(value);
        // If 5 characters fit, "Adventure" becomes "Adven..."; if none or all fit, it stays whole.
        textComponent.Text = fitting >= 1 && fitting < value.Length ? value[..fitting] + "..." : value;
    }
}
