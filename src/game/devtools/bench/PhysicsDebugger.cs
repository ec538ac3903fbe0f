/*
 * Hands out CapsuleCastQuery components from a ring and holds the static casts and drawing that
 * they use. OnCreate makes the two parent objects and then fills the ring, so queries can be asked
 * for only after it has run. GetNextQuery moves a query below the active parent, and ClearQueries
 * returns them all to the inactive one. The fields queryPos and queryCount together tell which
 * slots are in use.
 */
namespace Zimbler.DevTools;

/// <summary>A ring of the last few capsule casts. Those in use lie below "Active Queries", where they are drawn.</summary>
public sealed class PhysicsDebugger : Component
{
    private const int MostHits = 256;

    [Authored] private int _maxQueryCount = 4;

    private Transform activeQueries = null!;
    private Transform inactiveQueries = null!;
    private CapsuleCastQuery[] queries = [];
    /// <summary>
    /// The slot handed out next; once the ring is full, that is also the oldest query.
    /// </summary>
    private int queryPos;

    public int maxQueryCount => _maxQueryCount;

    /// <summary>
    /// Stops growing at the ring's length. In a ring of 4 with queryPos 2 and a count of 3,
    /// GetQuery(0) finds the oldest in slot (0 + 2 - 3 + 4) % 4 = 3.
    /// </summary>
    public int queryCount { get; private set; }

    public static bool CapsuleCast(out CastHit hit, LayerMask layers, Vector3 point1, Vector3 point2, float radius, Vector3 direction, float distance) =>
        Physics.CapsuleCast(point1, point2, radius, direction, distance, layers, out hit);

    public static CastHit[] CapsuleCastAll(LayerMask layers, Vector3 point1, Vector3 point2, float radius, Vector3 direction, float distance)
    {
        var hits = new CastHit[MostHits];
        // The cast returns the number of hits, and the slice copies just those into an array of
        // their own.
        return hits[..Physics.CapsuleCastAll(point1, point2, radius, direction, distance, layers, hits)];
    }

    public static void DrawCapsuleGizmo(in GizmoPen pen, Vector3 point1, Vector3 point2, float radius, Colour colour)
    {
        pen.WireSphere(point1, radius, colour);
        pen.WireSphere(point2, radius, colour);
        pen.Line(point1, point2, colour);
    }

    public static void TestCast() => Logger.Error("TEST not defined in code");

    /// <summary>Also forgets what was recorded. There is always room for one.</summary>
    public void SetMaxQueries(int count)
    {
        _maxQueryCount = Math.Max(1, count);
        foreach (CapsuleCastQuery spare in queries.Skip(_maxQueryCount))
        {
            spare.SceneObject.Destroy();
        }

        // Going from 4 to 6 keeps slots 0 to 3 and creates two queries; going down to 2 keeps the
        // first two slots, whatever their age.
        queries = [.. Enumerable.Range(0, _maxQueryCount).Select(i => i < queries.Length ? queries[i] : Child("Query").AddComponent<CapsuleCastQuery>())];
        ClearQueries();
    }

    /// <summary>When all are in use, the oldest.</summary>
    public CapsuleCastQuery GetNextQuery()
    {
        // A reused query still holds its old record until the caller casts with it.
        CapsuleCastQuery query = queries[queryPos];
        (queryPos, queryCount) = ((queryPos + 1) % queries.Length, Math.Min(queryCount + 1, queries.Length));
        query.Transform.SetParent(activeQueries);
        query.Name = "Query " + Time.Frame;
        return query;
    }

    /// <summary>0 is the oldest in use.</summary>
    public CapsuleCastQuery GetQuery(int index) => queries[(index + queryPos - queryCount + queries.Length) % queries.Length];

    public void ClearQueries()
    {
        Array.ForEach(queries, query => query.Transform.SetParent(inactiveQueries));
        queryPos = queryCount = 0;
    }

    protected override void OnCreate()
    {
        (activeQueries, inactiveQueries) = (Child("Active Queries").Transform, Child("Inactive Queries").Transform);
        // Keeps spare queries from being drawn while they wait below it.
        inactiveQueries.SceneObject.SetActive(false);
        SetMaxQueries(_maxQueryCount);
    }

    private SceneObject Child(string name)
    {
        var child = new SceneObject(name);
        child.Transform.SetParent(Transform, keepWorldPose: false);
        return child;
    }
}
