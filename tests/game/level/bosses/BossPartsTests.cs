/*
 * Checks the parts from which boss fights are made: the simulated pool and what disturbs it, the
 * shader waves, the bouncing boss and animator layers. Pool builds a square grid of 65 by 65
 * points around (100, 300), away from the origin so that a mix-up of local and world places shows.
 * Tests splash it directly or through a swimmer or limb, and read the vertical speed of single
 * points with SpeedAt.
 */
namespace Tests;

public sealed class BossPartsTests : WorldTest
{
    /// <summary>
    /// Odd, so that one point lies exactly in the middle: 65 * 65 / 2 = 2112 = 32 * 65 + 32, which
    /// is column 32 of row 32.
    /// </summary>
    private const int Side = 65;

    private static readonly Vector2 s_Middle = new(100, 300);

    [Fact]
    public void SplashesFindTheirPlaceInAPoolThatLiesAnywhere()
    {
        BossWave2 pool = Pool();

        // Both overloads add the same here. At half the radius a quarter of the strength arrives,
        // so two splashes of 10 give 20 in the middle, 2 * 2.5 = 5 two points out, and 0 at the
        // rim.
        pool.Splash(s_Middle, 4, 10);
        pool.Splash(s_Middle, s_Middle, 4, 10);
        Assert.Equal([20, 5, 0], [SpeedAt(pool, 0), SpeedAt(pool, 2), SpeedAt(pool, 4)]);

        pool.Splash(s_Middle, s_Middle + new Vector2(6, 0), 2, -40);
        // Point 7 is half a radius past the end of the stroke at 6 and has a quarter of its speed:
        // 5 against 20.
        Assert.Equal([20, 20, 5], [SpeedAt(pool, 0), SpeedAt(pool, 6), SpeedAt(pool, 7)]);
    }

    [Fact]
    public void RipplesSpreadKeepTheVolumeAndAllocateNothing()
    {
        BossWave2 pool = Pool();
        // Taken before the simulation and read after it, so the pool has to update this mesh in
        // place.
        Mesh mesh = pool.m_MeshFilter!.Mesh!;
        pool.Splash(s_Middle, 4, 30);
        Step(30, 0.1f);
        Assert.Equal(30, SpeedAt(pool, 0));

        // It moves only before somebody's eyes.
        Spawn<Camera>().Transform.Position = pool.Transform.Position - Vector3.UnitZ * 50;
        // A first round before the camera is not measured, so that one-time allocations do not
        // count.
        Step(30, 0.1f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(30, 0.1f);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // The volume is the sum of the heights, on average 10 per point or 42250 in all. It is
        // added up as double, because float rounding could use up the tolerance of 0.1.
        Assert.Equal(10 * Side * Side, mesh.Positions.Sum(point => (double)point.Y), 0.1);
        Assert.True(MathF.Abs(SpeedAt(pool, 5)) > 0.1f);
        Assert.Contains(mesh.Normals, normal => normal.Y < 0.95f);
        Assert.All(mesh.Normals, normal => Assert.True(normal.Y > 0));
    }

    /// <summary>
    /// Below a certain speed there is no wake; at 5 it is a quarter of the strength of 8, and at 20
    /// the whole.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(5, 2)]
    [InlineData(20, 8)]
    public void AWakeGrowsWithTheSpeed(float speed, float wake)
    {
        BossWave2 pool = Pool();
        BossWave2Object swimmer = Spawn<BossWave2Object>();
        swimmer.Transform.Position = pool.Transform.Position;
        Step();
        (swimmer.m_BossWave, swimmer.m_Size, swimmer.m_Strength) = (pool, 2, 8);

        // Moving by speed * FrameTime within one step makes the swimmer appear to have exactly
        // that speed.
        swimmer.Transform.Position += Vector3.UnitX * speed * FrameTime;
        Step();

        Assert.Equal(wake, SpeedAt(pool, 0), 0.01f);
    }

    [Fact]
    public void ALimbSplashesWhereItFirstCutsTheSurfaceAndWhenItLeaves()
    {
        BossWave2 pool = Pool();
        // The line from A to B rises from -1 to 3 and cuts height 0 after a quarter of its length,
        // at x = -1 + 4 / 4 = 0, right over the pool's middle. B to C cuts it again at 7.5, which
        // must not count.
        BossWave2BoneDisruptor limb = MakeObject("""
            { "position": [100, 0, 300],
              "components": { "BossWave2BoneDisruptor": { "m_FluidDisruptor": "./Wake", "m_Bones": ["./A", "./B", "./C"] } },
              "children": [{ "name": "A", "position": [-1, -1, 0] }, { "name": "B", "position": [3, 3, 0] }, { "name": "C", "position": [9, -1, 0] },
                { "name": "Wake", "active": false, "components": { "BossWave2Object": {} } }] }
            """).GetComponent<BossWave2BoneDisruptor>()!;
        limb.m_Fluid = limb.m_FluidDisruptor.GetComponent<BossWave2Object>()!.m_BossWave = pool;
        // Switched off, the pool does not spread the splashes, so SpeedAt reads just what the limb
        // added.
        pool.Enabled = false;

        Step();
        Assert.Equal((pool.Transform.Position, 15), (limb.Intersection, SpeedAt(pool, 0)));

        // Raised by 5, the lowest bone is at 4 and the limb is out of the water. Leaving adds -40:
        // 15 - 40 = -25.
        limb.Transform.Position += Vector3.UnitY * 5;
        Step();
        Assert.Equal((false, -25), (limb.m_FluidDisruptor.ActiveSelf, SpeedAt(pool, 0)));
    }

    [Fact]
    public void SplashesRestartTheTwoShaderWavesInTurn()
    {
        var waves = MakeObject("""{ "components": { "Renderer": {}, "BossWaveController": { "m_Renderer": "." } } }""").GetComponent<BossWaveController>()!;
        ShaderValues values = waves.m_Renderer!.Values;

        // A splash sets one wave's time back to 0 while the other has run for the second since its
        // own start or last splash. Rounding evens out the sum of frame times.
        foreach ((float first, float second) in new[] { (0f, 1f), (1f, 0f), (0f, 1f) })
        {
            Run(1);
            waves.Splash();
            Assert.Equal((first, second), (MathF.Round(values.GetNumber("id_WaveTime")), MathF.Round(values.GetNumber("id_WaveTime2"))));
        }

        // They run out from where a boss lands: "Left" is the second of his points.
        Content.Load<SceneObject>("themes/common/bosses/bouncer")!.Copy();
        // The fourth splash is the second wave's turn again, hence "_Place2".
        waves.Splash();
        Assert.Equal(new Vector4(-11, 14, 0, 0), values.GetVector("_Place2"));
    }

    /// <summary>
    /// Four points give three bounces, the moves between them. One point or none gives no bounce,
    /// yet the boss must still hand over to the next scene.
    /// </summary>
    [Theory]
    [InlineData(4, 3)]
    [InlineData(1, 0)]
    [InlineData(0, 0)]
    public void ABossBouncesBetweenItsPointsAndHandsOver(int points, int bounces)
    {
        SceneObject boss = Content.Load<SceneObject>("themes/common/bosses/bouncer")!.Copy();
        TriggerEar ear = boss.AddComponent<TriggerEar>();
        var pivot = boss.GetComponentInChildren<BossBounceController>()!;
        (pivot.m_BouncePoints, pivot.m_NextScene) = (pivot.m_BouncePoints[..points], MakeObject("""{ "active": false }"""));
        float farthest = 0;

        RunUntil(() =>
        {
            // Recorded at each check, since the turn to the side is over by the time the boss has
            // handed over.
            farthest = MathF.Max(farthest, pivot.Transform.Forward.X);
            return pivot.m_NextScene.ActiveSelf;
        });

        Assert.Equal((bounces, bounces > 0, false), (ear.Heard.Count, farthest > 0.6f, pivot.SceneObject.ActiveSelf));
    }

    [Fact]
    public void EachAnimatorHasItsOwnLayerWeights()
    {
        Animator[] squids = [.. Enumerable.Range(0, 2).Select(_ => MakeObject("""
            { "components": { "Animator": { "Machine": { "Layers": [{ "Name": "Shock", "Weight": 0, "States": [{ "Clip": { "Tracks": { ":scale": "0: 3" } } }] }] } } } }
            """).GetComponent<Animator>()!)];
        // Both animators share one machine, so a weight stored in the machine would show in both.
        // With weight 0.5 the scale is halfway from 1 to 3, that is 2; the other stays at 1.
        squids[1].Machine = squids[0].Machine;

        squids[0].SetLayerWeight(squids[0].GetLayerIndex("Shock"), 0.5f);
        Step();

        Assert.Equal([2, 1], squids.Select(squid => squid.Transform.LocalScale.X));
        Assert.Equal(-1, squids[0].GetLayerIndex("Calm"));
    }

    private static float SpeedAt(BossWave2 pool, int right) => pool.Velocities[Side * Side / 2 + right];

    private BossWave2 Pool() => MakeObject($$"""
        { "position": [100, 0, 300], "components": { "Renderer": {}, "BossWave2": { "m_MeshFilter": ".", "m_Size": {{Side}} } } }
        """).GetComponent<BossWave2>()!;
}
