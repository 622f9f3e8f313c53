/*
 * Builds one button per option and places the sheet beside the drop-down that opened it. Choosing
 * and closing go back to that owner, which keeps the value and destroys the list.
 */
namespace Engine;

/// <summary>The open list of a <see cref="DropDown"/>; a tap outside closes it.</summary>
public sealed class DropDownList : Component
{
    const float Gap = 6, Edge = 24;

    SceneObject _Sheet, _Rows;
    Template _rowTemplate;
    DropDown? owner;

    internal void Open(DropDown owner)
    {
        this.owner = owner;
        for (var i = 0; i < owner.Words.Count; i++)
        {
            var row = _rowTemplate.Copy<Button>();
            // Each click handler needs its own copy, because the closures would share the loop
            // variable.
            var number = i;
            (row.Text, row.Icon, row.Selected) = (owner.Words[i], owner.IconOf(i), i == owner.Value);
            row.Click = () => owner.Choose(number);
        }
        var place = owner.Object.Area.Transform(owner.Object.World);
        float below = place.Min.Y - Gap + Canvas.Height / 2f - Edge, above = Canvas.Height / 2f - Edge - place.Max.Y - Gap;
        var height = _Rows.Height;
        // Opens downwards if the rows fit or there is no more room above: height 300, below 200,
        // above 150 opens down, cut to 200.
        var down = height <= below || below >= above;
        _Sheet.Size = new(place.Size.X, Math.Min(height, down ? below : above));
        _Sheet.Pivot = new(.5f, down ? 1 : 0);
        _Sheet.Position = new(place.Middle.X, down ? place.Min.Y - Gap : place.Max.Y + Gap);
    }

    public void OnClose() => owner?.Close();
}
