/*
 * Places splatters at once but shows them later. SplatterScatter takes each one from the derived
 * pool through TakeSplatter, lays it down and lists it with a random delay. OnFrame counts the
 * delays down and switches on those that have run out.
 */
namespace Zimbler.Presentation;

/// <summary>Pools of paint splatters. A template's z points up, and it has a child named "Splatter".</summary>
public abstract class SplatterPool<T> : PoolManagerBase<T>
    where T : SplatterPool<T>
{
    protected const string Splatter = "Splatter";

    private const float Spacing = 2;
    private const float DropletShade = 0.7f;

    private readonly List<TimedSplatter> m_TimedSplatter = new(16);
    private readonly List<ParticleSystem> m_Droplets = new(4);

    [Authored] private AudioPoolRandomClip m_SplatSounds = new();

    /// <summary>Lays splatters across the track at height 0, each after a delay of its own.</summary>
    public void SplatterScatter(Transform around, Colour colour, int count, float minTime, float maxTime)
    {
        for (int i = 0; i < count; i++)
        {
            // When the pool has nothing to give, that splatter is left out and the loop goes on,
            // so fewer than count may appear.
            if (TakeSplatter(colour) is { AssetTransform: { } instance } token && instance.Find(Splatter) is { } splatter)
            {
                var place = new Vector3(around.Position.X + (Spacing * Chance.Range(-3, 3)), 0, around.Position.Z);
                // Turning by -90 degrees about x points the template's z upwards.
                instance.SetPositionAndRotation(place, Rotations.Euler(-90, 0, 0));
                splatter.LocalPosition = Vector3.Zero;
                m_TimedSplatter.Add(new TimedSplatter(token, Chance.Range(minTime, maxTime)));
            }
        }
    }

    public void SetParticleColors(AssetToken token, Colour colour)
    {
        // The list is a reused buffer, filled here and emptied below, so it keeps no particle
        // systems between calls.
        token.AssetSceneObject?.GetComponentsInChildren(m_Droplets, includeInactive: true);
        foreach (ParticleSystem droplets in m_Droplets)
        {
            droplets.StartColour = Colour.FromVector(colour.ToVector() * DropletShade);
        }

        m_Droplets.Clear();
    }

    public void PlaySound(AudioSource? source = null) => m_SplatSounds.PlayClip(source);

    [Callable]
    public override void CLearAll()
    {
        base.CLearAll();
        // Without this, a delay still running would switch on a splatter after the clearing.
        m_TimedSplatter.Clear();
    }

    protected abstract AssetToken? TakeSplatter(Colour colour);

    protected override void OnFrame()
    {
        base.OnFrame();
        // Runs backwards, so that RemoveAt shifts only entries already handled.
        for (int i = m_TimedSplatter.Count - 1; i >= 0; i--)
        {
            TimedSplatter pending = m_TimedSplatter[i];
            // The entry is a struct, so the shortened time must be written back to the list.
            m_TimedSplatter[i] = pending with { m_Time = pending.m_Time - Time.DeltaTime };
            if (m_TimedSplatter[i].m_Time <= 0)
            {
                m_TimedSplatter.RemoveAt(i);
                pending.m_Object.AssetSceneObject?.SetActive(true);
            }
        }
    }

    private readonly record struct TimedSplatter(AssetToken m_Object, float m_Time);
}
