namespace Zimbler.Level;

/// <summary>A node of a chase, and the hop that leads to it.</summary>
public sealed class ChaseData : ResolvableTransformReference
{
    public eChaseActionType m_ActionType = eChaseActionType.Bounce;

    /// <summary>Of the arc; at 0 the chaser glides in a straight line.</summary>
    public float m_Height = 2;

    /// <summary>Seconds before it leaves for this node.</summary>
    public float m_Delay;

    /// <summary>It lands in the lane that the hero was in when it left.</summary>
    public bool m_PlayerX;
    public bool m_OverrideVelocity;
    public float m_Velocity;
    public Curve m_NodeTweenCurve = Curve.Linear(0, 0, 1, 1);
    public string m_AnimationLand = "";
    public string m_AnimationJump = "";

    // These only say when the node's own object is triggered: at the landing, at the take-off, or with neither at the take-off.
    public SceneObject? m_LandTrigger;
    public SceneObject? m_JumpTrigger;

    public bool OverrideVelocity => m_OverrideVelocity;

    public bool TriggersOnLanding => m_LandTrigger != null;

    public bool TriggersOnLeaving => m_JumpTrigger != null || m_LandTrigger == null;

    public override string ToString() => "";
}
