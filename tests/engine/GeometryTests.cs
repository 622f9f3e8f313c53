/*
 * Checks the geometry behind turned rectangles, triangle meshes and soft masks with figures that
 * can be worked out by hand. OrientedRect2D is tested for its corners and overlaps, VertexUtility
 * for triangulation, clipping and crossings, and SoftMaskRect for the mesh that it builds on a
 * stage. Meshes are lists in which three vertices in a row make a triangle, which is why results
 * are read in chunks of three.
 */
using System.Numerics;
using Engine;
using UIExtention;
using static MirelQuorin.Tests.Simulation;

namespace MirelQuorin.Tests;

public class GeometryTests
{
    static readonly Quaternion straight = Quaternion.Identity;
    /// <summary>
    /// Takes degrees and turns counterclockwise around the z axis, in the plane of the canvas.
    /// </summary>
    static Quaternion Turned(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180);

    [Fact]
    public void Moving_a_corner_keeps_the_one_across()
    {
        // The corner min stays at (-5, -2) when max moves to (7, 4). So the size becomes 12 × 6
        // and the centre (1, 1). A point on the edge is still inside.
        var rect = new OrientedRect2D(0, 0, 10, 4, straight);
        Assert.Equal((new Vector2(5, 2), new Vector2(-5, -2)), (rect.max, rect.min));
        rect.max = new(7, 4);
        Assert.Equal((new Vector2(1, 1), new Vector2(12, 6)), (rect.center, rect.size));
        Assert.True(rect.Contains(new Vector2(7, 4)));
        Assert.False(rect.Contains(new Vector2(7.01f, 4)));
    }

    /// <summary>
    /// Half widths of 5 and 5 touch at a distance of 10, and touching counts. A square turned by
    /// 45° reaches 7.07 to the side, so the limit is 12.07. At (11, 11) neither x nor y parts the
    /// two, but the diagonal does: the distance is 15.56 there. Hence the axes of both rectangles
    /// matter.
    /// </summary>
    [Theory]
    [InlineData(10, 0, 0, true)]
    [InlineData(10.001f, 0, 0, false)]
    [InlineData(11, 0, 45, true)]
    [InlineData(12.2f, 0, 45, false)]
    [InlineData(11, 11, 45, false)]
    public void Rectangles_overlap_unless_an_axis_parts_them(float x, float y, float degrees, bool expected) =>
        Assert.Equal(expected, new OrientedRect2D(0, 0, 10, 10, straight).Overlaps(new(x, y, 10, 10, Turned(degrees))));

    static UIVertex At(float x, float y, byte alpha = 255) => UIVertex.White with { position = new(x, y, 0), a = alpha };

    [Fact]
    public void Flat_triangles_are_known_whichever_way_they_turn()
    {
        var (a, b, c) = (new Vector2(0, 0), new Vector2(4, 0), new Vector2(0, 3));
        // With three points, a clockwise triangle counts as degenerate too. The overload for a
        // list accepts both directions and rejects just flat ones. The area is positive either
        // way.
        Assert.Equal((false, true), (VertexUtility.IsDegeneracy(a, b, c), VertexUtility.IsDegeneracy(a, c, b)));
        Assert.False(VertexUtility.IsDegeneracy([a, c, b]));
        Assert.True(VertexUtility.IsDegeneracy([a, b, b * 2]));
        Assert.Equal(6, VertexUtility.GetAreaOfTriangle(a, c, b));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(200)]
    public void Triangles_cover_all_points_without_overlapping(int count)
    {
        // The fixed seed gives the same points in every run. Equal points are removed, since the
        // test is about distinct ones.
        var random = new Random(5);
        var points = Enumerable.Range(0, count).Select(_ => new Vector2(random.Next(1000), random.Next(1000))).Distinct().ToList();
        var triangles = VertexUtility.Triangulation(points).Chunk(3).Select(t => t.Select(i => points[i]).ToArray()).ToList();
        Assert.Equal(count < 3, triangles.Count == 0);
        var area = triangles.Sum(t => VertexUtility.GetAreaOfTriangle(t[0], t[1], t[2]));
        // So many random points nearly fill the square of 1000 × 1000. A smaller area would mean
        // that triangles are missing.
        if (count == 200) Assert.InRange(area, 900_000, 1_000_000);
        // The centre of each triangle lies in no other triangle.
        foreach (var triangle in triangles)
            Assert.Single(triangles, other => VertexUtility.ContainsInConvexHull(other, (triangle[0] + triangle[1] + triangle[2]) / 3));
    }

    [Fact]
    public void Points_in_a_line_or_in_one_place_make_no_triangles()
    {
        Assert.Empty(VertexUtility.Triangulation([.. Enumerable.Range(0, 9).Select(i => new Vector2(i, i))]));
        Assert.Empty(VertexUtility.Triangulation([.. Enumerable.Repeat(new Vector2(3, 3), 9)]));
    }

    [Fact]
    public void Masking_cuts_a_mesh_and_mixes_its_colours()
    {
        // The mask is half transparent, so its alpha of 128 has to show up in white vertices that
        // lie within it.
        List<UIVertex> mask = [At(0, 0, 128), At(10, 0, 128), At(0, 10, 128)];
        List<UIVertex> inside = [At(1, 1), At(3, 1), At(1, 3)], outside = [At(20, 20), At(30, 20), At(20, 30)], across = [At(-5, 2), At(5, 2), At(-5, 4)];
        VertexUtility.Intersect(inside, mask);
        Assert.Equal([(1f, 1f, 128), (3f, 1f, 128), (1f, 3f, 128)], inside.Select(v => (v.position.X, v.position.Y, (int)v.a)));
        VertexUtility.Intersect(outside, mask);
        Assert.Empty(outside);
        VertexUtility.Intersect(across, mask);
        var area = across.Chunk(3).Sum(t => VertexUtility.GetAreaOfTriangle(t[0].Flat, t[1].Flat, t[2].Flat));
        // The mask cuts the triangle off at x = 0, where its slanted side has the height 3. What
        // remains has the corners (0, 2), (5, 2) and (0, 3), and so the area 5 × 1 / 2.
        Assert.Equal(2.5f, area, 3);
    }

    [Fact]
    public void Edges_that_meet_at_an_end_dont_cross()
    {
        // The shared end (10, 0) is no crossing. Otherwise neighbouring edges of a mesh would cut
        // each other at their corners.
        Assert.Null(VertexUtility.GetCrossPointWithoutPoint(At(0, 0), At(10, 0), At(10, 0), At(10, 10), VertexUtility.MultiplyVertexColor));
        var cross = VertexUtility.GetCrossPointWithoutPoint(At(0, 0), At(10, 0), At(4, -2), At(4, 2), VertexUtility.MultiplyVertexColor);
        Assert.Equal(new Vector2(4, 0), cross!.Value.Flat);
    }

    /// <summary>
    /// The inner rectangle has two triangles, or 6 corners. The ring adds two triangles on each of
    /// four sides: 6 + 4 × 6 = 30.
    /// </summary>
    [Theory]
    [InlineData(0, 6)]
    [InlineData(10, 30)]
    public void A_soft_mask_has_a_ring_as_wide_as_its_padding(int padding, int corners) => OnStage(stage =>
    {
        var mask = stage.Place("mask", 100, 50).Add<SoftMaskRect>();
        mask.padding = new(padding, padding, padding, padding);
        Assert.Equal(corners, mask.Vertices.Count);
        Assert.Equal(new Vector2(100 - 2 * padding, 50 - 2 * padding), mask.offsetedOrientedRect2D.size);
        // The opaque inner rectangle comes first in the list. Alpha 0 occurs just in the ring, so
        // without padding there is none.
        Assert.All(mask.Vertices.Take(6), corner => Assert.Equal(255, corner.a));
        Assert.Equal(corners > 6, mask.Vertices.Exists(corner => corner.a == 0));
    });
}
