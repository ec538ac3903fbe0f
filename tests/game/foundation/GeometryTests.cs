/*
 * Tests bounds, planes, rotations, wrapping, local rectangles, vector checks and debug drawing,
 * mostly on one box of 1 by 2 by 3. The unequal sides let a mixed-up axis show in the result.
 */
namespace Tests;

public sealed class GeometryTests : WorldTest
{
    private static readonly Bounds s_Box = Bounds.FromMinMax(Vector3.Zero, new Vector3(1, 2, 3));

    [Fact]
    public void Boxes_have_their_corners_in_order_and_turn_about_a_pivot()
    {
        // X changes fastest, then Y, then Z.
        Assert.Equal([new(0, 0, 0), new(1, 0, 0), new(0, 2, 0), new(1, 2, 0), new(0, 0, 3)], s_Box.ToPoints()[..5]);

        // The quarter turn swaps the X and Z extents about x = 1: the depth of 3 now runs from x =
        // 1 to 4, and the width of 1 from z = 0 to 1.
        Bounds turned = s_Box.Rotate(Rotations.Euler(0, 90, 0), Vector3.UnitX);
        Assert.InRange(Vector3.Distance(turned.Min, new(1, 0, 0)) + Vector3.Distance(turned.Max, new(4, 2, 1)), 0f, 1e-5f);
    }

    /// <summary>
    /// The box spans heights 0 to 2. At 0 the lower corners count as behind and the upper ones are
    /// in front, so the plane cuts; at 2 all corners are behind, so it does not.
    /// </summary>
    [Theory]
    [InlineData(-1f, false)]
    [InlineData(0f, true)]
    [InlineData(1f, true)]
    [InlineData(2f, false)]
    public void A_corner_on_a_plane_counts_as_behind_it(float height, bool cuts) =>
        Assert.Equal(cuts, new Plane(Vector3.UnitY, -height).IntersectsBounds(s_Box));

    [Fact]
    public void Two_rotations_differ_by_the_turn_between_them() =>
        Assert.Equal(0.5f, Matrix44_GetRotation.MaxDiff(Rotations.Euler(0, 90, 0), Rotations.Euler(0, 30, 0)), 1e-5f);

    [Fact]
    public void Angles_and_integers_wrap()
    {
        // Both -180 and 180 stay as they are; 190 becomes -170.
        Assert.Equal([-180f, 180f, -170f, -180f], new[] { -180f, 180f, 190f, -540f }.Select(MathUtils.WrapAngle));
        // A size of zero returns the number unchanged instead of dividing by it.
        Assert.Equal([4, 2, 3], [MathUtils.WrapInt(-1, 5), MathUtils.WrapInt(7, 5), MathUtils.WrapInt(3, 0)]);
        Assert.Equal(-90f, Vector3Utilities.SignedAngle(Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), 1e-4f);
    }

    [Fact]
    public void Rectangles_go_into_local_space()
    {
        Transform space = new SceneObject().Transform;
        (space.Position, space.LocalScale) = (new Vector3(10, 0, 0), new Vector3(-2, 2, 1));
        // X is (10 - 10) / -2 = 0 and the width 4 / -2 = -2, so a mirrored space leaves a negative
        // width.
        Assert.Equal(new Rect(0, 1, -2, 3), space.InverseTransformRect(new Rect(10, 2, 4, 6)));
    }

    [Fact]
    public void Vector_tests_look_at_every_component()
    {
        Assert.True(QzUtils.IsVectorZero(Vector3.Zero) && !QzUtils.IsVectorZero(Vector3.One));
        Assert.True(QzUtils.IsVectorNaN(new Vector3(0, 0, float.NaN)) && !QzUtils.IsVectorNaN(Vector2.One));
        Assert.True(QzUtils.IsVectorInfinity(new Vector2(0, float.NegativeInfinity)) && !QzUtils.IsVectorInfinity(Vector3.One));
    }

    [Fact]
    public void Debug_shapes_are_made_of_the_right_lines()
    {
        List<float> lengths = [];
        DebugLines.Drawn += (from, to, _) => lengths.Add(Vector3.Distance(from, to));

        // Closing a path of one point must draw nothing; a line of length 0 would spoil the twelve
        // box edges expected below.
        QzUtils.DrawPath([Vector3.One], Colour.White, close: true);
        QzUtils.DrawBounds(s_Box, Colour.White);
        Assert.Equal([1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3], lengths.Order());

        lengths.Clear();
        QzUtils.DrawCircle(Vector3.One, 2f, 6, Colour.White);
        // In a hexagon each side is as long as the radius, here 2.
        Assert.Equal(Enumerable.Repeat(2f, 6), lengths.Select(length => MathF.Round(length, 4)));
    }
}
