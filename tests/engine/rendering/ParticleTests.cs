/*
 * Checks how long a particle system plays, how its calls reach child systems and how its particles
 * move. The constructor sets the camera 100 units back so that particles near the origin are in
 * view. Seen gathers a fresh DrawList, in which each particle is one instance, so its length
 * counts the living particles.
 */
namespace Tests;

public sealed class ParticleTests : WorldTest
{
    private readonly Camera m_Camera;
    private readonly ParticleSystem m_System;

    public ParticleTests()
    {
        m_Camera = Spawn<Camera>();
        m_System = Spawn<ParticleSystem>();
        m_Camera.Transform.Position = new Vector3(0, 0, -100);
        m_System.Material = new Material { Blend = Blending.Alpha };
    }

    [Fact]
    public void ItPlaysUntilTheLastParticleHasDiedAndWaitsWhileTimeStands()
    {
        m_System.Duration = 1;
        m_System.Rate = 10.5f;
        m_System.Burst = 5;
        m_System.Lifetime = new FloatRange(2, 2);
        m_System.Play();
        Assert.True(m_System.IsPlaying);

        Run(1.5f);
        Time.Scale = 0;
        Run(5);
        // The burst of 5 and 10 more from one second at 10.5 make 15. The last is born at 10 /
        // 10.5 = 0.95 and dies at 2.95, so the system still plays at 2.8 and has ended at 3.1.
        Assert.Equal(15, Seen().Length);

        Time.Scale = 1;
        Run(1.3f);
        Assert.True(m_System.IsPlaying);
        Run(0.3f);
        Assert.False(m_System.IsPlaying);
    }

    [Fact]
    public void PlayStopAndClearReachTheChildren()
    {
        var child = Spawn<ParticleSystem>(parent: m_System.Transform);
        (child.Loop, child.Rate) = (true, 30);

        m_System.Play();
        Run(3);
        // The parent has run out by itself while its child loops on, yet Stop and Clear called on
        // the parent still have to reach the child.
        Assert.False(m_System.IsPlaying);

        m_System.Stop();
        Step();
        Assert.True(m_System.IsAlive);

        m_System.Clear();
        Assert.False(m_System.IsAlive);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 10)]
    public void ParticlesFlyAndFallAndFollowTheirObjectOnlyInItsSpace(bool worldSpace, float x)
    {
        m_System.Burst = 1;
        m_System.Shape = EmitterShape.Box;
        m_System.Box = Vector3.Zero;
        m_System.WorldSpace = worldSpace;
        (m_System.Speed, m_System.Gravity) = (new FloatRange(10, 10), 8);

        m_System.Simulate(0.55f);
        m_System.Transform.Position = new Vector3(10, 0, 0);

        // The height of 4 is that after half a second of flight: 10 * 0.5 - 8 * 0.5 * 0.5 / 2. The
        // object moves only afterwards, so x tells whether the particle went with it.
        Assert.True(Vector3.Distance(new Vector3(x, 4, 0), Assert.Single(Seen()).World.Translation) < 0.01f);
    }

    private DrawInstance[] Seen()
    {
        var list = new DrawList();
        list.Gather(m_Camera);
        return list.Instances.ToArray();
    }
}
