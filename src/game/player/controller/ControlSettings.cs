namespace Zimbler.Player;

/// <summary>The measures of the probes with which a runner feels for the world, and of its lanes.</summary>
public class ControlSettings
{
    public string m_ControlName = "";

    /// <summary>Its local position is where the forward cast starts, seen from the model.</summary>
    public Transform? m_CC_RootTransform;
    public Transform? m_CC_StandTransform;
    public float m_CC_Radius = 0.28f;
    public float m_CC_Distance = 0.25f;

    public float m_WalkableSphereRadius = 0.28f;
    public float m_WalkableLenght = 0.01f;

    public float m_LaneWidth = 3f;
    public float m_LaneChangeRadius = 0.3f;

    /// <summary>How far beyond the step itself the side cast looks. Any wall within it is deadly.</summary>
    public float m_LaneChangeLength = 3f;
    public Vector3 m_LaneChangePosition = new(0f, 0.75f, 0.5f);

    public float m_SwitchLaneSpeedGroundMin = 0.3f;
    public float m_SwitchLaneSpeedGroundMax = 0.2f;
    public float m_SwitchLaneSpeedAirMin = 0.2f;
    public float m_SwitchLaneSpeedAirMax = 0.125f;
    public Curve m_SwitchLaneVelocityCurve = new();

    public float SwitchLaneSpeedAir(float progress) =>
        Maths.Lerp(m_SwitchLaneSpeedAirMin, m_SwitchLaneSpeedAirMax, m_SwitchLaneVelocityCurve.Evaluate(progress));

    public float SwitchLaneSpeedGround(float progress) =>
        Maths.Lerp(m_SwitchLaneSpeedGroundMin, m_SwitchLaneSpeedGroundMax, m_SwitchLaneVelocityCurve.Evaluate(progress));
}
