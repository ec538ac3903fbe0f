namespace Tests;

public sealed class QueryTests : WorldTest
{
    private static readonly Vector3 s_Down = -Vector3.UnitY;

    private readonly CastHit[] m_Hits = new CastHit[8];

    [Theory]
    [InlineData(0f, 0.5f, 0)]
    [InlineData(0f, 0.51f, 1)]
    [InlineData(5000f, 0.5f, 0)]
    [InlineData(5000f, 0.51f, 1)]
    [InlineData(0f, float.PositiveInfinity, 1)]
    [InlineData(0f, 0f, 0)]
    public void OnlyWhatIsStrictlyNearerThanTheLengthIsHit(float z, float length, int expected)
    {
        Box(new Vector3(0f, -0.5f, z), new Vector3(8f, 1f, 6f));

        Assert.Equal(expected, CastAll(new Vector3(1f, 0.75f, z + 1f), s_Down, length));
    }

    [Theory]
    [InlineData(0.25f)]
    [InlineData(0.1f)]
    public void WhatTouchesTheStartIsReportedOnlyByCastsForAllHits(float height)
    {
        BoxCollider floor = Box(new Vector3(0f, -0.5f, 0f), new Vector3(8f, 1f, 6f));
        var start = new Vector3(1f, height, 0f);

        Assert.Equal(1, CastAll(start, s_Down, 0f));
        Assert.Equal((floor, 0f, Vector3.UnitY), (m_Hits[0].Collider, m_Hits[0].Distance, m_Hits[0].Normal));
        AssertNear(Vector3.UnitX, m_Hits[0].Point);
        Assert.False(Physics.SphereCast(start, 0.25f, s_Down, 5f, LayerMask.Everything, out _));
        Assert.False(Physics.Raycast(-0.1f * Vector3.UnitY, s_Down, 5f, LayerMask.Everything, out _));
    }

    [Fact]
    public void HitsComeNearestFirstThenOldestFirstAndAFullBufferKeepsTheNearest()
    {
        BoxCollider far = Box(new Vector3(0f, 0f, 9f), Vector3.One);
        BoxCollider[] around = [Box(Vector3.Zero, Vector3.One), Box(Vector3.Zero, new Vector3(2f))];
        BoxCollider near = Box(new Vector3(0f, 0f, 4f), Vector3.One);

        Assert.Equal([.. around, near, far], m_Hits.Take(CastAll(Vector3.Zero, Vector3.UnitZ, 20f)).Select(hit => hit.Collider));
        Assert.Equal(3, Physics.SphereCastAll(Vector3.Zero, 0.25f, Vector3.UnitZ, 20f, LayerMask.Everything, m_Hits.AsSpan(0, 3)));
        Assert.Equal(near, m_Hits[2].Collider);
        Assert.Equal(3.25f, m_Hits[2].Distance, 1e-3f);
        AssertNear(new Vector3(0f, 0f, 3.5f), m_Hits[2].Point);
        AssertNear(-Vector3.UnitZ, m_Hits[2].Normal);
    }

    [Fact]
    public void QueriesMeetTriggersButOnlyOnTheirLayers()
    {
        BoxCollider volume = Box(Vector3.UnitZ * 2f, Vector3.One);
        volume.IsTrigger = true;
        volume.SceneObject.Layer = 14;

        Assert.Equal(1, Physics.SphereCastAll(Vector3.Zero, 0.25f, Vector3.UnitZ, 5f, LayerMask.Of(10, 14), m_Hits));
        Assert.Equal(0, Physics.SphereCastAll(Vector3.Zero, 0.25f, Vector3.UnitZ, 5f, LayerMask.Of(10, 15), m_Hits));
    }

    [Fact]
    public void EveryChangeCountsWithoutAFrameBetween()
    {
        var parent = new SceneObject("Parent");
        BoxCollider box = Box(Vector3.Zero, Vector3.One);
        box.Transform.SetParent(parent.Transform, keepWorldPose: false);
        bool IsThere() => Physics.Raycast(new Vector3(10f, 5f, 0f), s_Down, 20f, LayerMask.Everything, out _);
        (Action Change, bool Expected)[] steps =
        [
            (() => { }, false),
            (() => parent.Transform.Position = Vector3.UnitX * 10f, true),
            (() => box.Enabled = false, false),
            (() => box.Enabled = true, true),
            (() => box.Centre = Vector3.UnitZ * 3f, false),
            (() => parent.Transform.LocalScale = new Vector3(1f, 1f, 0.1f), false),
            (() => box.Size = new Vector3(1f, 1f, 7f), true),
            (() => parent.SetActive(false), false),
            (() => parent.SetActive(true), true),
            (parent.Destroy, false),
        ];

        Assert.All(steps, step =>
        {
            step.Change();
            Assert.Equal(step.Expected, IsThere());
        });
    }

    [Fact]
    public void BoxesTurnAndSpheresScaleWithTheirObjects()
    {
        BoxCollider diamond = Box(Vector3.Zero, new Vector3(2f));
        diamond.Transform.Rotation = Rotations.Euler(0f, 0f, 45f);
        SphereCollider ball = Spawn<SphereCollider>();
        ball.Transform.LocalScale = new Vector3(1f, 4f, 2f);

        Assert.True(diamond.Raycast(new Vector3(0.5f, 5f, 0f), s_Down, 9f, out CastHit hit));
        AssertNear(new Vector3(0.5f, MathF.Sqrt(2f) - 0.5f, 0f), hit.Point);
        AssertNear(new Vector3(1f, 1f, 0f).Normalised(), hit.Normal);
        AssertNear(new Vector3(MathF.Sqrt(2f), MathF.Sqrt(2f), 1f), diamond.Bounds.Extents);
        Assert.True(Physics.Raycast(Vector3.UnitX * 5f, -Vector3.UnitX * 3f, 9f, LayerMask.Everything, out hit));
        Assert.Equal(ball, hit.Collider);
        Assert.Equal(3f, hit.Distance, 1e-3f);
    }

    [Fact]
    public void OverlapsFindShapesNotTheirBoxesOldestFirst()
    {
        SphereCollider ball = Spawn<SphereCollider>();
        ball.Transform.Position = new Vector3(1.4f, 1.4f, 0f);
        BoxCollider corner = Box(new Vector3(1.4f, 1.4f, 0f), Vector3.One);
        BoxCollider middle = Box(Vector3.Zero, Vector3.One);
        var found = new Collider[4];

        Assert.Equal([middle], found.Take(Physics.OverlapSphere(Vector3.Zero, 1f, LayerMask.Everything, found)));
        Assert.Equal([corner, middle], found.Take(Physics.OverlapBox(Vector3.Zero, Vector3.One, LayerMask.Everything, found)));
        Assert.Equal([ball, corner], found.Take(Physics.OverlapSphere(Vector3.Zero, 1000f, LayerMask.Everything, found.AsSpan(0, 2))));
    }

    [Fact]
    public void ACastOverAWideFloorAlwaysFindsItsTop()
    {
        Box(new Vector3(0f, -0.5f, 1800f), new Vector3(40f, 1f, 6f));
        for (int i = 0; i < 2000; i++)
        {
            var start = new Vector3(Chance.Range(-20f, 20f), Chance.Range(0.26f, 2f), 1800f + Chance.Range(-3f, 3f));

            Assert.Equal(1, CastAll(start, s_Down, 2f));
            Assert.Equal(start.Y - 0.25f, m_Hits[0].Distance, 2e-4f);
        }
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.28f)]
    public void NoBallPassesThroughABoxThatItIsAimedAt(float radius)
    {
        BoxCollider box = Box(Vector3.UnitZ * 900f, Vector3.One);
        for (int i = 0; i < 150000; i++)
        {
            box.Size = Anywhere(0.1f, 8f);
            box.Transform.Rotation = Rotations.Euler(Anywhere(0f, 360f));
            Vector3 aim = box.Transform.TransformPoint(Anywhere(-0.499f, 0.499f) * box.Size);
            Vector3 direction = Anywhere(-1f, 1f).Normalised();

            Assert.True(Physics.SphereCast(aim - direction * 20f, radius, direction, 20f, LayerMask.Everything, out CastHit hit));
            Assert.InRange(Vector3.Distance(aim - direction * (20f - hit.Distance), hit.Point), radius - 0.01f, radius + 0.01f);
        }

        static Vector3 Anywhere(float min, float max) => new(Chance.Range(min, max), Chance.Range(min, max), Chance.Range(min, max));
    }

    [Fact]
    public void MovingAndCastingAllocateNothing()
    {
        BoxCollider box = Box(Vector3.Zero, Vector3.One);
        Box(Vector3.UnitZ, Vector3.One);
        void MoveAndCast()
        {
            for (int i = 0; i < 50; i++)
            {
                box.Transform.Position = Vector3.UnitZ * i;
                CastAll(-Vector3.UnitZ * 3f, Vector3.UnitZ, 100f);
            }
        }

        MoveAndCast();
        long before = GC.GetAllocatedBytesForCurrentThread();
        MoveAndCast();

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private static BoxCollider Box(Vector3 position, Vector3 size)
    {
        BoxCollider box = Spawn<BoxCollider>();
        box.Transform.Position = position;
        box.Size = size;
        return box;
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 2e-3f, $"Expected {expected}, got {actual}.");

    private int CastAll(Vector3 start, Vector3 direction, float length) =>
        Physics.SphereCastAll(start, 0.25f, direction, length, LayerMask.Everything, m_Hits);
}
