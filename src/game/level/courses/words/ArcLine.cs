using System.Text.Json;

namespace Zimbler.Level;

/// <summary>Things in a line along the hero's flight from a platform, evenly spaced and front to back.</summary>
internal sealed class ArcLine
{
    [Authored] public int Count { get; set; } = 1;

    /// <summary>Over how many jumps they are spread.</summary>
    [Authored] public int Hops { get; set; } = 1;

    /// <summary>Where there is a choice of platforms, the line leads to the one nearest to this place across the track.</summary>
    [Authored] public float? To { get; set; }

    /// <summary>The description of each.</summary>
    [Authored] public JsonElement Thing { get; set; }

    public List<Vector3> Places(Course course, Thing start)
    {
        List<Hop> hops = [Hop.Leaving(course, start, To)];
        while (hops.Count < Hops)
        {
            hops.Add(Hop.Leaving(course, hops[^1].To, To));
        }

        List<Vector3> places = [];
        for (int i = 1; i <= Count; i++)
        {
            float z = Maths.Lerp(start.Place.Z, hops[^1].To.Place.Z, (float)i / (Count + 1));
            Hop hop = hops.First(hop => z <= hop.To.Place.Z);
            places.Add(hop.At((z - hop.From.Place.Z) / (hop.To.Place.Z - hop.From.Place.Z)));
        }

        return places;
    }
}
