namespace Engine;

/// <summary>The open list below its drop-down; a tap beside it closes it.</summary>
public sealed class DropDownList : Component
{
    SceneObject _Sheet;
    Template _rowTemplate;
    DropDown? owner;

    internal void Open(DropDown owner)
    {
        this.owner = owner;
        for (var i = 0; i < owner.Words.Count; i++)
        {
            var row = _rowTemplate.Copy<Button>();
            var number = i;
            row.Text = owner.Words[i];
            row.Selected = i == owner.Value;
            row.Click = () => owner.Choose(number);
        }
        var place = owner.Object.CanvasPosition;
        var area = owner.Object.Area;
        var height = _Sheet.Size.Y;
        var below = place.Y + area.Min.Y - 6;
        var fits = below - height > -Canvas.Height / 2f;
        _Sheet.Pivot = new(.5f, fits ? 1 : 0);
        _Sheet.Position = new(owner.Object.Middle.X, fits ? below : place.Y + area.Max.Y + 6);
    }

    public void OnClose() => owner?.Close();
}
