namespace Zimbler.Player;

/// <summary>Keeps the trail that the hero leaves, for each <see cref="FollowObject"/> to ride on.</summary>
public sealed class FollowManager : SceneSingleton<FollowManager>
{
    private const int MostPoints = 17;
    private const float Spacing = 1f;
    private const float FirstLength = 20f;

    /// <summary>What is left of a follower's turn after a sixtieth of a second.</summary>
    private const float TurnLeft = 0.9f;

    /// <summary>Newest first.</summary>
    private readonly List<ScyllaFollow> m_FollowList = new(128);

    private static PlayerController Hero => PlayerController.Instance;

    /// <summary>Begins the trail anew, as a straight line behind him.</summary>
    public void ResetMovement()
    {
        Vector3 place = Hero.ModelPosition.Position;
        Vector3 facing = Hero.ModelRotation.EulerAngles;
        m_FollowList.Clear();
        m_FollowList.Add(new ScyllaFollow(facing, place, FirstLength));
        m_FollowList.Add(new ScyllaFollow(facing, place - Vector3.UnitZ * FirstLength, 0f));
    }

    /// <summary>Puts a follower so far behind him, or leaves it where it is when the trail is shorter.</summary>
    public void UpdateDistance(float distance, Transform follower)
    {
        float walked = m_FollowList.Count > 0 ? Vector3.Distance(Hero.ModelPosition.Position, m_FollowList[0].m_Position) : 0f;
        for (int i = 0; i < m_FollowList.Count - 1; i++)
        {
            (_, Vector3 point, float length) = m_FollowList[i];
            if (distance < walked + length)
            {
                follower.LocalPosition = Maths.Lerp(point, m_FollowList[i + 1].m_Position, (distance - walked) / length);
                if (follower.LocalPosition != point)
                {
                    float turn = 1f - MathF.Pow(TurnLeft, Time.DeltaTime * 60f);
                    follower.LocalRotation = Rotations.Lerp(follower.LocalRotation, Rotations.Look(point - follower.LocalPosition), turn);
                }

                return;
            }

            walked += length;
        }
    }

    protected override void OnStart() => ResetMovement();

    protected override void OnLateFrame()
    {
        Vector3 place = Hero.ModelPosition.Position;
        if (Hero.GameRunning && Vector3.Distance(place, m_FollowList[0].m_Position) is var gone and > Spacing)
        {
            if (m_FollowList.Count >= MostPoints)
            {
                m_FollowList.RemoveAt(m_FollowList.Count - 1);
            }

            m_FollowList.Insert(0, new ScyllaFollow(Hero.ModelRotation.EulerAngles, place, gone));
        }
    }

    /// <summary>A point of the trail, with its distance to the next older one.</summary>
    private readonly record struct ScyllaFollow(Vector3 m_Rotation, Vector3 m_Position, float m_Distance);
}
