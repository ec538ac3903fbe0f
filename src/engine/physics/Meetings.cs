/*
 * Turns the hits that sweeping bodies report into messages sent once per pair of colliders. See
 * refreshes a known pair, or lists a new one and tells both objects. Body.MoveAll calls PartUnseen
 * after its loop over the bodies, which drops each pair not refreshed since the previous call.
 */
namespace Engine;

/// <summary>The pairs of colliders that are together now, so that each pair is told once until it has parted.</summary>
internal static class Meetings
{
    private static readonly List<Meeting> s_Together = [];

    static Meetings() => World.OnReset(s_Together.Clear);

    public static void See(Collider own, in CastHit hit)
    {
        Collider other = hit.Collider;
        foreach (Meeting meeting in s_Together)
        {
            // Two bodies may each sweep into the other, so the pair counts in either order.
            if ((meeting.First == own && meeting.Second == other) || (meeting.First == other && meeting.Second == own))
            {
                meeting.Seen = true;
                return;
            }
        }

        bool isTrigger = own.IsTrigger || other.IsTrigger;
        s_Together.Add(new Meeting(own, other, isTrigger));
        if (isTrigger)
        {
            own.SceneObject.SendMessage(Physics.TriggerEntered, other);
            other.SceneObject.SendMessage(Physics.TriggerEntered, own);
        }
        else
        {
            own.SceneObject.SendMessage(Physics.ContactBegun, new Contact(other, hit.Point, hit.Normal));
            // The hit's normal points out of the other collider; reversed, it points out of our
            // own.
            other.SceneObject.SendMessage(Physics.ContactBegun, new Contact(own, hit.Point, -hit.Normal));
        }
    }

    /// <summary>Ends the meetings that no body has seen since the last call.</summary>
    public static void PartUnseen()
    {
        for (int i = 0; i < s_Together.Count; i++)
        {
            Meeting meeting = s_Together[i];
            if (meeting.Seen)
            {
                meeting.Seen = false;
                continue;
            }

            // Stepping back keeps the next pair from being skipped: after removing index 2, its
            // successor stands at 2.
            s_Together.RemoveAt(i--);
            // Solid pairs end silently.
            if (meeting.IsTrigger)
            {
                meeting.First.SceneObject.SendMessage(Physics.TriggerLeft, meeting.Second);
                meeting.Second.SceneObject.SendMessage(Physics.TriggerLeft, meeting.First);
            }
        }
    }

    private sealed record Meeting(Collider First, Collider Second, bool IsTrigger)
    {
        /// <summary>
        /// Starts true, so a new pair outlasts the first PartUnseen after it.
        /// </summary>
        public bool Seen { get; set; } = true;
    }
}
