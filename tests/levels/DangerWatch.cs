namespace Tests;

/// <summary>
/// Names each danger that the hero passes closely and that was out of the camera's view when he should have been warned.
/// What was not there yet at that time, like a shot, is not judged.
/// </summary>
public sealed class DangerWatch
{
    /// <summary>In seconds.</summary>
    public const float Warning = 1.5f;

    /// <summary>The view nods with each hop, so a look this much earlier will do.</summary>
    private const float Leeway = 0.5f;
    private const float SecondsBetweenLooks = 0.05f;
    private const float Sight = 6 * RowData.Depth;
    private const float Close = 4f;

    private readonly Collider[] m_Found = new Collider[512];
    private readonly Dictionary<Collider, List<(float Time, bool InView)>> m_Looks = [];
    private float m_NextLook;

    public List<string> Surprises { get; } = [];

    public void Watch()
    {
        if (!PlayerController.Instance.GameRunning)
        {
            m_Looks.Clear();
        }
        else if (Time.Now >= m_NextLook)
        {
            m_NextLook = Time.Now + SecondsBetweenLooks;
            Look(PlayerController.Instance.CurrentPlayerPosition);
        }
    }

    private void Look(Vector3 hero)
    {
        int found = Physics.OverlapBox(hero + Vector3.UnitZ * (Sight / 2f), new Vector3(100f, 100f, Sight / 2f), HeroLayers.Ahead, m_Found);
        foreach (Collider danger in m_Found.Take(found).Where(SimulatedCaution.Hurts))
        {
            Bounds box = danger.Bounds;
            List<(float Time, bool InView)> looks = m_Looks.GetValueOrDefault(danger) ?? (m_Looks[danger] = []);
            looks.Add((Time.Now, SimulatedMemory.IsInView(CameraController.Instance.MainCamera, box)));
            if (Vector3.Distance(hero, Vector3.Clamp(hero, box.Min, box.Max)) < Close)
            {
                var inTime = looks.FindAll(look => Time.Now - look.Time is >= Warning and < Warning + Leeway);
                if (inTime.Count > 0 && !inTime.Exists(look => look.InView))
                {
                    Surprises.Add($"{danger.GetComponentInParent<ObjectReference>()?.ReferencedTypeName ?? danger.SceneObject.Name} in row {LevelStock.RowOf(danger)}");
                }

                looks.Clear();
            }
        }
    }
}
