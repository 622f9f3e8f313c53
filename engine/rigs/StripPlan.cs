/*
 * Checks the data of a strip and prepares what stays the same between drawings: bones as indexes,
 * the triangles and each row's share of a widening. The constructor refuses data that the drawing
 * methods couldn't divide by or index with, then LeaveRoom moves the paper's edges out for legs at
 * rest. Paper is a copy, so the strip that was passed in keeps its own values.
 */
namespace Engine;

sealed partial class StripPlan
{
    /// <summary>
    /// Spare pixels beyond the radius of a leg, so that small differences don't widen the strip at
    /// once.
    /// </summary>
    const float Room = 3;

    public readonly int Columns, Rows;
    public readonly int[] Bones;
    public readonly Vector2[] Points;
    public readonly float Round, Level, Radius, Most;
    public readonly float? Floor;
    public readonly bool Soft;
    public readonly int[] Cover;
    public readonly float[] Paper;
    readonly short[] triangles;
    readonly float[] wideningByRow;

    public StripPlan(RigStrip strip, RigPlan rig, float top, float bottom, string place)
    {
        (Columns, Rows, Round, Soft, Level) = (strip.Columns, strip.Rows, strip.Round, strip.Soft, strip.Level);
        (Radius, Most, Floor, Paper) = (strip.CoverRadius, strip.Most, strip.Floor, [.. strip.Paper]);
        Bones = [.. strip.Line.Select(point => rig.Bone(point.Bone, place))];
        Points = [.. strip.Line.Select(point => new Vector2(point.X, point.Y))];
        Cover = [.. strip.Cover.Select(bone => rig.Bone(bone, place))];

        // At least two of each, because positions are divided by Rows - 1 and Columns - 1.
        RigPlan.Require(Columns is >= 2 and <= RigPlan.MostColumns && Rows is >= 2 and <= RigPlan.MostRows, place,
            $"mesh needs 2 to {RigPlan.MostColumns} columns and 2 to {RigPlan.MostRows} rows");
        RigPlan.Require(Points.Length is >= 2 and <= 16, place, "line needs 2 to 16 points");
        // Strictly increasing, since the drawing methods divide by the height of each piece.
        for (var i = 1; i < Points.Length; i++) RigPlan.Require(Points[i].Y > Points[i - 1].Y, place, "line goes from the top down");
        RigPlan.Require(Round >= 0 && Level is >= 0 and <= 1 && Most >= 1, place, "round, level (0 to 1) or most (1 and more) is out of reach");
        RigPlan.Require(Cover.Length % 3 == 0, place, "cover needs thigh, shin and foot of each leg");
        RigPlan.Require(Paper.Length == (Cover.Length > 0 ? 2 * Rows : 0), place, "paper needs left and right of every row, and cover");

        // Must come after the checks: it reads Cover in threes and Paper in pairs for each row.
        if (Cover.Length > 0) LeaveRoom(rig, top, bottom);

        // How much of a widening applies to each row: nothing at the top, nearly all of it from the middle on.
        wideningByRow = [.. Enumerable.Range(0, Rows).Select(row => 1 - MathF.Pow(1 - row / (Rows - 1f), 2.2f))];
        triangles = new short[(Rows - 1) * (Columns - 1) * 6];
        var at = 0;
        for (var row = 0; row + 1 < Rows; row++)
            for (var column = 0; column + 1 < Columns; column++)
            {
                // The corner a is the upper left of a cell and b the one below it. With 3 columns,
                // the cell at row 1 and column 1 has a = 4 and b = 7, which gives the triangles 4,
                // 5, 8 and 4, 8, 7.
                int a = row * Columns + column, b = a + Columns;
                foreach (var corner in (ReadOnlySpan<int>)[a, a + 1, b + 1, a, b + 1, b]) triangles[at++] = (short)corner;
            }
    }

    /// <summary>Extends the paper's edges so that legs at rest never widen the strip, however narrow it is drawn.</summary>
    void LeaveRoom(RigPlan rig, float top, float bottom)
    {
        for (var i = 0; i < Cover.Length; i += 3)
        {
            var leg = Array.Find(rig.Legs, leg => leg.Foot == Cover[i + 2]);
            // Array.Find gives a default leg, with foot 0, if none ends in this bone; the paper
            // then stays as given.
            if (leg.Foot == 0) continue;
            var rest = rig.Rest.AsSpan(leg.Foot * RigPlan.BoneValues);
            // The second and third rest values shift the foot from its pivot, and the knee follows
            // from hip and foot.
            Vector2 hip = rig.Bones[leg.Thigh].Pivot, foot = rig.Bones[leg.Foot].Pivot + new Vector2(rest[1], rest[2]), knee = leg.Knee(hip, foot, out _);
            for (var row = 0; row < Rows; row++)
            {
                var y = top + (bottom - top) * row / (Rows - 1);
                var x = y < knee.Y ? float.Lerp(hip.X, knee.X, Math.Clamp((y - hip.Y) / (knee.Y - hip.Y), 0, 1))
                    : float.Lerp(knee.X, foot.X, Math.Clamp((y - knee.Y) / (foot.Y - knee.Y), 0, 1));
                // The edges only move outwards. With a radius of 20 and the leg at 100, left
                // becomes at most 77 and right at least 123, so CoverPoint finds the edge already
                // far enough out.
                Paper[row * 2] = Math.Min(Paper[row * 2], x - Radius - Room);
                Paper[row * 2 + 1] = Math.Max(Paper[row * 2 + 1], x + Radius + Room);
            }
        }
    }
}
