namespace Zimbler.Level;

/// <summary>A thread of light from a button or a switch to what it moves. When the trigger above it fires, it flashes and is gone. One that he passes by takes it with it.</summary>
public sealed class LightLine : Component
{
    private const int Joints = 16;
    private const float FlashSeconds = 0.5f;
    private const float SparkTripsPerSecond = 1.1f;

    /// <summary>Over the last so many units before he is level with the trigger it thins out, so that it never lies over him.</summary>
    private const float ThinningWay = 9f;

    [Authored] private Transform? m_Target;

    /// <summary>Where it ends, seen from the target.</summary>
    [Authored] private Vector3 m_Offset;

    /// <summary>How far it swings out of the straight line halfway.</summary>
    [Authored] private Vector3 m_Bow;
    [Authored] private Line[] m_Lines = [];

    /// <summary>They run along it, towards the target.</summary>
    [Authored] private Transform[] m_Sparks = [];

    private TriggerEvent? m_Trigger;
    private float[] m_Widths = [];
    private float m_Flash;

    protected override void OnCreate()
    {
        m_Trigger = GetComponentInParent<TriggerEvent>();
        m_Widths = [.. m_Lines.Select(line => line.Width)];
        Array.ForEach(m_Lines, line => line.Points = [.. new Vector3[Joints]]);
    }

    protected override void OnLateFrame()
    {
        m_Flash = m_Trigger != null && m_Trigger.HasFired ? MathF.Min(1, m_Flash + Time.DeltaTime / FlashSeconds) : 0;
        float strength = m_Target == null ? 0 : m_Flash > 0 ? (1 - m_Flash) * 3 : WayToGo();
        for (int i = 0; i < m_Lines.Length; i++)
        {
            m_Lines[i].Width = m_Widths[i] * strength;
            m_Lines[i].Enabled = strength > 0;
            for (int joint = 0; strength > 0 && joint < Joints; joint++)
            {
                m_Lines[i].Points[joint] = PointAt(Maths.Lerp(m_Flash, 1, joint / (Joints - 1f)));
            }
        }

        for (int i = 0; i < m_Sparks.Length; i++)
        {
            m_Sparks[i].SceneObject.SetActive(strength > 0);
            if (strength > 0)
            {
                m_Sparks[i].Position = PointAt(m_Flash > 0 ? m_Flash : Maths.Repeat(Time.Now * SparkTripsPerSecond + i / (float)m_Sparks.Length, 1));
            }
        }
    }

    /// <summary>From 1 to 0 as he comes to the trigger. In an arena he passes nothing.</summary>
    private float WayToGo() => PlayerController.Instance == null || CameraController.Instance is { CameraLevelType: LevelType.Boss }
        ? 1 : Maths.Clamp01((Transform.Position.Z - PlayerController.Instance.CurrentPlayerPosition.Z) / ThinningWay);

    private Vector3 PointAt(float share) => Maths.Lerp(Transform.Position, m_Target!.Position + m_Offset, share) + m_Bow * (4 * share * (1 - share));
}
