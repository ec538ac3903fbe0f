namespace Tests;

/// <summary>Watches platforms from frame to frame, and guesses where one that moves will be when the hero gets to its row.</summary>
public sealed class SimulatedEye
{
    private readonly Dictionary<Collider, (Vector3 Place, float HeroZ, Vector3 Drift)> m_Seen = [];

    public void Forget() => m_Seen.Clear();

    public Vector3 PlaceAt(Collider platform, float z)
    {
        Vector3 place = platform.Transform.Position;
        float heroZ = PlayerController.Instance.ModelPosition.Position.Z;
        if (!m_Seen.TryGetValue(platform, out var seen))
        {
            m_Seen[platform] = seen = (place, heroZ, Vector3.Zero);
        }
        else if (heroZ > seen.HeroZ)
        {
            m_Seen[platform] = seen = (place, heroZ, (place - seen.Place) / (heroZ - seen.HeroZ));
        }

        // Most swing or circle, and slow down on the way: he trusts a drift for half a hop.
        return place + seen.Drift * Maths.Clamp(z - heroZ, 0, RowData.Depth / 2);
    }
}
