namespace Tests;

/// <summary>Watches platforms from frame to frame, and guesses where one that moves will be when the hero gets to its row.</summary>
/// <param name="memory">With one, he goes by that and not by what is there now.</param>
public sealed class SimulatedEye(SimulatedMemory? memory)
{
    private readonly Dictionary<Collider, (Vector3 Place, float HeroZ, Vector3 Drift)> m_Seen = [];

    /// <summary>How far off he takes everything to be.</summary>
    public Vector3 Error => Vector3.UnitX * (memory?.Error ?? 0f);

    public static bool IsSafeNow(Collider platform)
    {
        PlatformFlip? flip = platform.GetComponentInParent<PlatformFlip>();
        ePlatformProperty? property = flip != null ? flip.SideType : GeneratedTrackManager.Instance.FindPooledObject(platform.SceneObject)?.m_PlatformProperty;
        bool isFloor = platform.SceneObject.Layer == HeroLayers.Platforms
            || (platform.SceneObject is { Layer: HeroLayers.Enemy, Tag: SceneObject.Untagged }
                && platform.GetComponentInParent<ObjectReference>() is PlatformReference && TargetHandler.Of(platform) is null or PaintPlatformHandler);
        return isFloor && property is not (ePlatformProperty.Death or ePlatformProperty.Breakable);
    }

    public bool Knows(Collider thing) => memory == null || memory.Recall(thing) != null;

    public bool IsSafe(Collider platform) => memory == null ? IsSafeNow(platform) : memory.Recall(platform) is { IsSafe: true };

    public void Forget() => m_Seen.Clear();

    public Vector3 PlaceAt(Collider platform, float z)
    {
        Vector3 place = platform.Transform.Position;
        float heroZ = PlayerController.Instance.ModelPosition.Position.Z;
        if (memory?.Recall(platform) is { } then)
        {
            return then.Place + then.Drift * (heroZ - then.HeroZ + Trusted(z - heroZ)) + Error;
        }

        if (!m_Seen.TryGetValue(platform, out var seen))
        {
            m_Seen[platform] = seen = (place, heroZ, Vector3.Zero);
        }
        else if (heroZ > seen.HeroZ)
        {
            m_Seen[platform] = seen = (place, heroZ, (place - seen.Place) / (heroZ - seen.HeroZ));
        }

        return place + seen.Drift * Trusted(z - heroZ);
    }

    // Most swing or circle, and slow down on the way: he trusts a drift for half a hop.
    private static float Trusted(float distance) => Maths.Clamp(distance, 0, RowData.Depth / 2);
}
