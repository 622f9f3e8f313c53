/*
 * Computes a strip's mesh anew for each call of Draw, in rows that the steps pass on to each
 * other. LayAlong or LaySoftly places the rows on the moved line, Widen sets their widths, and
 * KeepApart, CoverLegs and KeepAbove then adjust them where the strip asks for it. The order
 * matters: Widen overwrites the widths, while the later steps read or multiply them. At the end
 * the rows go through the stage's matrix and become vertices.
 */
namespace Engine;

// Bends the picture of a strip along its line.
sealed partial class StripPlan
{
    const int LegSamples = 9;

    /// <summary>
    /// A row of the mesh: its point on the line, the direction across it, how much wider its halves are than drawn, and where
    /// the picture is cut off on either side of the line.
    /// </summary>
    struct Row
    {
        public Vector2 Middle, Across;
        public float X, Y, Left, Right, From, To;
    }

    /// <summary>
    /// Works in the space of the bones until the vertices are made. There, y grows downwards, and
    /// the rows are spread evenly over the height of the picture.
    /// </summary>
    public void Draw(Batch batch, in Patch patch, Matrix3x2[] bones, RigPlan rig, in Matrix3x2 stage, Color color)
    {
        Span<Row> rows = stackalloc Row[Rows];
        Span<Vector2> line = stackalloc Vector2[Points.Length];
        // Each point follows its own bone, so the distances between points can change; the laying
        // methods stretch the picture to match.
        for (var i = 0; i < line.Length; i++) line[i] = Vector2.Transform(Points[i], bones[Bones[i]]);
        for (var i = 0; i < Rows; i++)
            (rows[i].Y, rows[i].From, rows[i].To) = (patch.Min.Y + (patch.Max.Y - patch.Min.Y) * i / (Rows - 1), float.MinValue, float.MaxValue);
        if (Soft) LaySoftly(rows, line);
        else LayAlong(rows, line);
        Widen(rows, bones);
        // Has to run while both halves of a row are still equally wide, since it converts its cuts
        // with Left alone. CoverLegs can make the halves differ.
        if (Round > 0) KeepApart(rows, line);
        if (Cover.Length > 0) CoverLegs(rows, bones, rig);
        if (Floor is { } floor) KeepAbove(floor, rows, patch);

        // The vertices must be filled in row by row, from left to right, because the triangles
        // prepared in the constructor count them that way.
        var mesh = batch.Mesh(patch.Page, Rows * Columns, triangles, out var slot);
        var at = 0;
        for (var i = 0; i < Rows; i++)
        {
            ref readonly var row = ref rows[i];
            var middle = Vector2.Transform(row.Middle, stage);
            // Leaves out the shift of the matrix but keeps its scale, so the width grows with the
            // stage.
            var across = Vector2.TransformNormal(row.Across, stage);
            var v = patch.V0 + (patch.V1 - patch.V0) * i / (Rows - 1);
            for (var j = 0; j < Columns; j++)
            {
                var width = patch.Max.X - patch.Min.X;
                // The column's distance from the line, in pixels of the drawn picture. From is
                // never above 0 and To never below it, so the bounds of the clamp can't cross.
                var x = Math.Clamp(patch.Min.X + width * j / (Columns - 1) - row.X, row.From, row.To);
                // Taken from the clamped x, so a cut removes part of the picture instead of
                // squeezing it. With a picture from 100 to 200, row.X 150 and From -20, the left
                // column moves from x -50 to -20 and reads the texture at 0.3.
                var part = (x + row.X - patch.Min.X) / width;
                var point = middle + across * (x < 0 ? x * row.Left : x * row.Right);
                mesh[at++] = new(new(point.X, point.Y, slot), color, new(patch.U0 + (patch.U1 - patch.U0) * part, v));
            }
        }
    }

    /// <summary>For limbs: straight pieces joined by curves.</summary>
    void LayAlong(Span<Row> rows, ReadOnlySpan<Vector2> line)
    {
        // Rows come from the top down, so the piece only ever moves forward.
        var piece = 0;
        // Straight down, in case the first piece has shrunk to nothing and gives no direction.
        var last = new Vector2(0, 1);
        for (var i = 0; i < rows.Length; i++)
        {
            ref var row = ref rows[i];
            while (piece < line.Length - 2 && row.Y >= Points[piece + 1].Y) piece++;
            float length = Points[piece + 1].Y - Points[piece].Y, down = row.Y - Points[piece].Y;
            // X is clamped to the ends of the piece, but Middle isn't: rows above the first point
            // or below the last continue the piece in a straight line.
            row.X = Points[piece].X + (Points[piece + 1].X - Points[piece].X) * Math.Clamp(down / length, 0, 1);
            row.Middle = line[piece] + (line[piece + 1] - line[piece]) * (down / length);
            var direction = line[piece + 1] - line[piece];

            // The nearer end of the piece. The two ends of the line are no joints and get no
            // curve.
            var joint = down * 2 < length ? piece : piece + 1;
            if (Round > 0 && joint > 0 && joint < line.Length - 1)
            {
                float above = Points[joint].Y - Points[joint - 1].Y, below = Points[joint + 1].Y - Points[joint].Y;
                // At most half of the shorter piece, so that the curves of neighbouring joints
                // don't overlap. With Round 32 and pieces of 100 and 40, reach is 20, and part
                // runs from 0 at 20 above the joint to 1 at 20 below it.
                float reach = Math.Min(Round, Math.Min(above, below) / 2), part = (row.Y - Points[joint].Y + reach) / (2 * reach);
                if (part is > 0 and < 1)
                {
                    Vector2 corner = line[joint], from = Vector2.Lerp(corner, line[joint - 1], reach / above),
                        to = Vector2.Lerp(corner, line[joint + 1], reach / below);
                    // A quadratic curve from one straight piece to the other, with the joint as
                    // its control point. The line between the two helper points is its tangent,
                    // which gives the row's direction.
                    Vector2 first = Vector2.Lerp(from, corner, part), second = Vector2.Lerp(corner, to, part);
                    row.Middle = Vector2.Lerp(first, second, part);
                    direction = second - first;
                }
            }
            // A piece shorter than about a hundredth has no usable direction, and normalizing zero
            // would give NaN; the row then keeps the direction of the one above.
            if (direction.LengthSquared() > .0001f) last = Vector2.Normalize(direction);
            row.Across = new(last.Y, -last.X);
        }
    }

    /// <summary>For cloth and hair: the first piece stays with the body, then the direction changes evenly between the middles of the pieces.</summary>
    void LaySoftly(Span<Row> rows, ReadOnlySpan<Vector2> line)
    {
        // Angles are measured from straight down, where the angle 0 gives the direction (0, 1). A
        // stretch is the current length of a piece divided by its drawn length.
        Span<float> angles = stackalloc float[line.Length - 1], stretches = stackalloc float[line.Length - 1];
        for (var i = 0; i < angles.Length; i++)
        {
            var direction = line[i + 1] - line[i];
            stretches[i] = direction.Length() / (Points[i + 1].Y - Points[i].Y);
            // A collapsed piece takes over the angle above it, since its own would be noise.
            angles[i] = stretches[i] < .01f && i > 0 ? angles[i - 1] : MathF.Atan2(-direction.X, direction.Y);
            // Picks the equivalent angle nearest to the one above, so that blending takes the
            // short way round: after 170 degrees, -170 becomes 190.
            if (i > 0) angles[i] = angles[i - 1] + MathF.IEEERemainder(angles[i] - angles[i - 1], 2 * MathF.PI);
        }
        var (sin, cos) = MathF.SinCos(angles[0]);
        var at = line[0] + (rows[0].Y - Points[0].Y) * stretches[0] * new Vector2(-sin, cos);
        for (var i = 0; i < rows.Length; i++)
        {
            ref var row = ref rows[i];
            if (i > 0)
            {
                // Each step goes from the previous row in the direction found halfway between the
                // two. The position adds up, so a bend higher up carries all rows below it along.
                var middle = (rows[i - 1].Y + row.Y) / 2;
                (sin, cos) = MathF.SinCos(Angle(middle, angles));
                at += (row.Y - rows[i - 1].Y) * stretches[Piece(middle)] * new Vector2(-sin, cos);
            }
            row.Middle = at;
            row.X = LineX(row.Y);
            (sin, cos) = MathF.SinCos(Angle(row.Y, angles) * (1 - Level * wideningByRow[i]));
            // The angle was reduced by Level, but for the width alone; the path stays as it is. At
            // the hem, a Level of 0.62 leaves 38 percent, so 30 degrees become 11.4.
            row.Across = new(cos, sin);
        }
    }

    /// <summary>
    /// A y above the line counts to the first piece, one below it to the last.
    /// </summary>
    int Piece(float y)
    {
        var piece = 0;
        while (piece < Points.Length - 2 && y >= Points[piece + 1].Y) piece++;
        return piece;
    }

    float LineX(float y)
    {
        var piece = Piece(y);
        Vector2 a = Points[piece], b = Points[piece + 1];
        return a.X + (b.X - a.X) * Math.Clamp((y - a.Y) / (b.Y - a.Y), 0, 1);
    }

    /// <summary>
    /// With points at 0, 100, 200 and 300, the first angle holds down to 100, the second is reached
    /// at 150 and the third at 250, where it stays. At 125 the result lies halfway between the
    /// first two.
    /// </summary>
    float Angle(float y, ReadOnlySpan<float> angles)
    {
        var above = Points[1].Y;
        for (var i = 1; i < angles.Length; i++)
        {
            var middle = (Points[i].Y + Points[i + 1].Y) / 2;
            if (y < middle) return angles[i - 1] + (angles[i] - angles[i - 1]) * Math.Clamp((y - above) / (middle - above), 0, 1);
            above = middle;
        }
        return angles[^1];
    }

    /// <summary>Applies the widths of the bones, as one smooth curve from the top to the hem.</summary>
    void Widen(Span<Row> rows, Matrix3x2[] bones)
    {
        Span<float> widths = stackalloc float[Points.Length];
        var even = true;
        for (var i = 0; i < widths.Length; i++)
        {
            ref readonly var bone = ref bones[Bones[i]];
            // The length of the bone's x axis is its scale across. A mirrored bone has a negative
            // determinant, and the negative width swaps the sides of the picture.
            widths[i] = new Vector2(bone.M11, bone.M12).Length() * (bone.GetDeterminant() < 0 ? -1 : 1);
            even &= MathF.Abs(widths[i] - widths[0]) < .001f;
        }
        for (var i = 0; i < rows.Length; i++) rows[i].Left = rows[i].Right = even ? widths[0] : Width(rows[i].Y, widths);
    }

    /// <summary>
    /// A cubic curve through the widths. Neighbouring pieces use the same averaged slope at their
    /// common point, so no kink shows there. The curve may swing past the given widths: points at
    /// 0, 100 and 200 with widths 1, 1 and 2 give 0.9375 at 50.
    /// </summary>
    float Width(float y, ReadOnlySpan<float> widths)
    {
        var piece = Piece(y);
        float length = Points[piece + 1].Y - Points[piece].Y, u = Math.Clamp((y - Points[piece].Y) / length, 0, 1);
        float Rise(int i, ReadOnlySpan<float> w) => (w[i + 1] - w[i]) / (Points[i + 1].Y - Points[i].Y);
        var a = piece == 0 ? Rise(0, widths) : (Rise(piece - 1, widths) + Rise(piece, widths)) / 2;
        var b = piece == widths.Length - 2 ? Rise(piece, widths) : (Rise(piece, widths) + Rise(piece + 1, widths)) / 2;
        var change = widths[piece + 1] - widths[piece];
        return widths[piece] + u * (a * length + u * (3 * change - (2 * a + b) * length + u * ((a + b) * length - 2 * change)));
    }

    /// <summary>In the crook of an elbow or a knee, cuts off both halves of the limb where they meet, since their edges would show beyond that line.</summary>
    void KeepApart(Span<Row> rows, ReadOnlySpan<Vector2> line)
    {
        for (var joint = 1; joint + 1 < line.Length; joint++)
        {
            // Points into the crook, halfway between the two pieces. For a straight limb the unit
            // vectors cancel out, and a collapsed piece gives NaN, which the negated comparison
            // below catches too.
            var between = Vector2.Normalize(line[joint - 1] - line[joint]) + Vector2.Normalize(line[joint + 1] - line[joint]);
            // The limb is straight, or shrunk to a point.
            if (!(between.LengthSquared() > .001f)) continue;
            foreach (ref var row in rows)
            {
                if (row.Y < Points[joint - 1].Y || row.Y > Points[joint + 1].Y) continue;
                var corner = line[joint] - row.Middle;
                var turn = Cross(row.Across, between);
                // How far along the row it crosses the line through the joint. The division may
                // give infinity or NaN, but the next check drops rows nearly parallel to that
                // line, and also crossings on the outer side of the bend.
                var meeting = Cross(corner, between) / turn;
                if (MathF.Abs(turn) < .001f || Cross(corner, row.Across) / turn < 0) continue;
                // NaN if the limb has no width.
                var end = meeting / row.Left;
                // Cuts from several joints add up to the tightest one on each side.
                if (end < 0) row.From = Math.Max(row.From, end);
                else if (end > 0) row.To = Math.Min(row.To, end);
            }
        }

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }

    /// <summary>Widens a half of the strip where a leg would stick out of it.</summary>
    void CoverLegs(Span<Row> rows, Matrix3x2[] bones, RigPlan rig)
    {
        // Starting at 1 means that legs can widen a half but not narrow it. Each half ends up with
        // the largest factor that a sample of the legs asks for.
        float left = 1, right = 1;
        for (var i = 0; i < Cover.Length; i += 3)
        {
            var hip = Vector2.Transform(rig.Bones[Cover[i]].Pivot, bones[Cover[i]]);
            var knee = Vector2.Transform(rig.Bones[Cover[i + 1]].Pivot, bones[Cover[i + 1]]);
            var foot = Vector2.Transform(rig.Bones[Cover[i + 2]].Pivot, bones[Cover[i + 2]]);
            for (var j = 0; j < LegSamples; j++)
            {
                // Runs from 0 at the hip over 1 at the knee to 2 at the foot, in steps of a
                // quarter.
                var part = j * 2f / (LegSamples - 1);
                CoverPoint(part < 1 ? Vector2.Lerp(hip, knee, part) : Vector2.Lerp(knee, foot, part - 1), rows, ref left, ref right);
            }
        }
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].Left *= 1 + (left - 1) * wideningByRow[i];
            rows[i].Right *= 1 + (right - 1) * wideningByRow[i];
        }
    }

    /// <summary>
    /// Finds the two rows that the point lies between and raises the factor of the half it falls
    /// into. Points above the first row or below the hem change nothing.
    /// </summary>
    void CoverPoint(Vector2 point, ReadOnlySpan<Row> rows, ref float left, ref float right)
    {
        var above = 0f;
        for (var i = 0; i < rows.Length; i++)
        {
            ref readonly var row = ref rows[i];
            var offset = point - row.Middle;
            // The distance of the point below the row, negative if it is above. With 6 for the
            // upper row and -2 for the lower, part is 6 / 8 = 0.75.
            var below = offset.Y * row.Across.X - offset.X * row.Across.Y;
            if (below < 0)
            {
                if (i == 0) return;
                var part = above / (above - below);
                var x = Vector2.Dot(point - Vector2.Lerp(rows[i - 1].Middle, row.Middle, part), row.Across);
                var side = x < 0 ? 0 : 1;
                var paper = float.Lerp(Paper[i * 2 - 2 + side], Paper[i * 2 + side], part);
                var end = MathF.Abs(paper - row.X) * (side == 0 ? row.Left : row.Right);
                // CoverLegs applies only a share of the factor to each row, so the factor is
                // raised to make up for it. If 70 is needed, the edge is at 56 and the share is
                // 0.5, then 1.25 becomes 1.5. The lower limits keep the divisors away from 0.
                var wanted = 1 + ((MathF.Abs(x) + Radius) / Math.Max(end, 1) - 1) / Math.Max(.1f, float.Lerp(wideningByRow[i - 1], wideningByRow[i], part));
                ref var half = ref side == 0 ? ref left : ref right;
                half = Math.Clamp(wanted, half, Most);
                return;
            }
            above = below;
        }
    }

    /// <summary>If the hem would sink into the floor, presses the strip together and widens it by as much.</summary>
    void KeepAbove(float floor, Span<Row> rows, in Patch patch)
    {
        ref readonly var hem = ref rows[^1];
        // How far the lower corner of a tilted hem hangs below its middle.
        var drop = MathF.Abs(hem.Across.Y) * Math.Max((hem.X - patch.Min.X) * hem.Left, (patch.Max.X - hem.X) * hem.Right);
        var top = rows[0].Middle.Y;
        var height = hem.Middle.Y - top;
        if (height <= 0 || hem.Middle.Y + drop <= floor) return;
        // With the top at 500, the hem at 950, a drop of 20 and the floor at 946, this is 426 /
        // 450, or about 0.95, and the hem gets about 1.06 times as wide. The limit of 0.2 keeps
        // the widening to five times at most.
        var pressed = Math.Clamp((floor - drop - top) / height, .2f, 1);
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].Middle.Y = top + (rows[i].Middle.Y - top) * pressed;
            rows[i].Left *= 1 + (1 / pressed - 1) * wideningByRow[i];
            rows[i].Right *= 1 + (1 / pressed - 1) * wideningByRow[i];
        }
    }
}
