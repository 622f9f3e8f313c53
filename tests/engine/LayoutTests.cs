/*
 * Places objects on a stage and compares where layouts put them with positions worked out by hand.
 * Sized makes children from a text such as "fill 40", and Seen turns the outcome into a text with
 * middle and size. Coordinates start in the middle of the parent and y grows upwards. Column, Row
 * and Grid are read right after a change, without a frame in between, so layouts have to be up to
 * date when they are asked.
 */
using Engine;
using static MirelQuorin.Tests.Simulation;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

public class LayoutTests
{
    /// <summary>
    /// For "top right -20 -16", the corners meet first and the offset is added: x = 200 - 50 - 20 =
    /// 130 and y = 150 - 20 - 16 = 114.
    /// </summary>
    [Theory]
    [InlineData("", "0,0 100×40")]
    [InlineData("30 -10", "30,-10 100×40")]
    [InlineData("top right -20 -16", "130,114 100×40")]
    [InlineData("left", "-150,0 100×40")]
    [InlineData("bottom 0 10", "0,-120 100×40")]
    public void The_same_point_of_parent_and_object_meet(string at, string expected) => OnStage(stage =>
    {
        var thing = stage.Place("parent", 400, 300).Place("child", 100, 40);
        if (at != "") thing.At = Engine.Place.Parse(at);
        Assert.Equal(expected, Seen(thing));
    });

    static string Seen(SceneObject thing) => $"{thing.Middle.X:0.#},{thing.Middle.Y:0.#} {thing.Width:0.#}×{thing.Height:0.#}";

    /// <summary>
    /// The size serves as the name too.
    /// </summary>
    static SceneObject Sized(SceneObject parent, string size)
    {
        var thing = parent.Add(size);
        thing.Extents = Extents.Parse(size);
        return thing;
    }

    [Fact]
    public void A_column_shares_its_remaining_space() => OnStage(stage =>
    {
        var column = stage.Place("column", 300, 400);
        (column.Add<Column>().Gap, column.Get<Column>()!.Padding) = (10, new(20, 30));
        var things = new[] { "100 50", "fill 40", "fill-60 fill", "50 fill" }.Select(size => Sized(column, size)).ToArray();
        var hidden = Sized(column, "10 1000");
        hidden.Hide();
        // The padding leaves 260 × 340. Fixed heights of 50 and 40 and three gaps of 10 leave 220,
        // so both "fill" heights are 110. The width "fill-60" is 260 - 60. The hidden object takes
        // neither space nor a gap.
        Assert.Equal(["0,145 100×50", "0,90 260×40", "0,5 200×110", "0,-115 50×110"], things.Select(Seen));
        things[1].Hide();
        // One object and one gap fewer leave 270 for two, and they move up.
        Assert.Equal("0,42.5 200×135", Seen(things[2]));
    });

    [Fact]
    public void An_object_without_a_size_is_as_large_as_its_content() => OnStage(stage =>
    {
        var row = stage.Add("row");
        row.Add<Engine.Row>().Gap = 10;
        Sized(row, "100 50");
        var column = row.Add("column");
        column.Add<Column>().Align = Pivot.Parse("left");
        Sized(column, "80 20");
        // A text that fills the width is wrapped, and the column grows with its lines.
        var text = Sized(column, "fill fit");
        text.Add<Label>().Text = "長い文章は、幅で折り返します。";
        Sized(column, "fill 4");
        // The widest fixed child makes the column 80 wide, and the text fills that. With the gap,
        // the row has 100 + 10 + 80. Its height is that of the column: text, 20 and 4.
        Assert.Equal((190, 80), (row.Width, text.Width));
        Assert.True(text.Height > 4 * 30);
        Assert.Equal(text.Height + 24, row.Height);
        var before = row.Height;
        text.Get<Label>()!.Text = "短い";
        Assert.True(row.Height < before);
    });

    [Fact]
    public void A_grid_fills_its_lines_from_the_upper_left() => OnStage(stage =>
    {
        var grid = stage.Add("grid");
        (grid.Add<Grid>().Columns, grid.Get<Grid>()!.Gap) = (2, new(10, 20));
        var things = Enumerable.Range(0, 3).Select(i => Sized(grid, i == 1 ? "100 40" : "60 40")).ToArray();
        // Both columns are as wide as the widest cell: 2 × 100 + 10. Narrower things stand in the
        // middle of their cells.
        Assert.Equal("0,0 210×100", Seen(grid));
        Assert.Equal(["-55,30 60×40", "55,30 100×40", "-55,-30 60×40"], things.Select(Seen));
    });

    [Fact]
    public void Places_follow_turns_and_scales_around() => OnStage(stage =>
    {
        var outer = stage.Place("outer", 200, 100, 100, 50);
        (outer.Turn, outer.Scale) = (90, new(2, 1));
        var inner = outer.Place("inner", 20, 10, 30, 10);
        // The scale comes before the turn: (30, 10) becomes (60, 10), then (-10, 60), and the
        // place of outer is added. ToLocal goes the same way back.
        Assert.True(Vector2.Distance(new(90, 110), inner.CanvasPosition) < .01f);
        Assert.True(Vector2.Distance(new(30, 10), outer.ToLocal(inner.CanvasPosition)) < .01f);
        outer.Scale = new(-1, 1);
        Assert.True(Vector2.Distance(new(90, 20), inner.CanvasPosition) < .01f);
    });
}
