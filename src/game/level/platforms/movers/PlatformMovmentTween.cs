/*
 * Turns the hero's Z, or a timer started by DoTrigger, into a progress that reaches 1 at the end,
 * and lets the base pose the object from its curves. Init must come first, as it records the
 * middle pose and measures the approach. RunTo ends the run: it fires the end trigger and stops
 * the updates.
 */
namespace Zimbler.Level;

/// <summary>Carries an object through its poses once: step by step as the hero nears it, or in a set time after a trigger.</summary>
public sealed class PlatformMovmentTween : PlatformMovmentPosed
{
    /// <summary>Left out: its own object.</summary>
    public Transform? m_ObjectTransform;
    public float m_TriggerTime = 1;
    public bool m_MultiTrigger;

    /// <summary>The part of the hero's approach over which it runs without a trigger: 0 is the beginning, 1 his arrival.</summary>
    public FloatRange m_Activation;

    /// <summary>How many rows long the approach is.</summary>
    public float m_ArcDistanceScale = 1;
    public bool m_BraodcastUpdate;

    /// <summary>Is triggered when the run begins.</summary>
    public SceneObject? m_TriggerObject;
    public SceneObject? m_TriggerEndObject;

    private float m_TriggerTimer = -1;
    private bool m_BeginTriggerActive;
    private bool m_EndTriggerActive;
    private float m_StartDistance;
    private float m_DistanceDelta;
    /// <summary>
    /// Off while waiting for a trigger and after a finished run.
    /// </summary>
    private bool m_Update = true;

    protected override Transform Moved => m_ObjectTransform ??= Transform;

    public override void Init()
    {
        // The first call measures the resting place, so it has to come before Pose moves the
        // object.
        base.Init();
        m_BeginTriggerActive = m_EndTriggerActive = false;
        m_Update = !m_Triggered;
        float pose = m_Triggered ? 0 : 1;
        Pose(pose, pose);
    }

    public override void DoTrigger(string lName)
    {
        // Ignored during a run. Afterwards m_TriggerActive stays set unless m_MultiTrigger is on,
        // so a single run needs Init before it can repeat.
        if (m_Triggered && !m_TriggerActive && lName == m_TriggerName)
        {
            m_TriggerActive = m_Update = true;
            m_TriggerTimer = m_TriggerTime;
            DoBeginTrigger();
        }
    }

    [Callable]
    public void DoBeginTrigger() => FireOnce(ref m_BeginTriggerActive, m_TriggerObject);

    [Callable]
    public void DoEndTrigger() => FireOnce(ref m_EndTriggerActive, m_TriggerEndObject);

    protected override void SetUp()
    {
        base.SetUp();
        float approach = RowData.Depth * m_ArcDistanceScale;
        // With an approach of 40, the object at Z 100 and activation 0.25 to 0.75, it starts at
        // 100 - 40 * 0.75 = 70 and gains 1 / 20 per unit, ending at 90.
        m_StartDistance = Moved.Position.Z - approach * (1 - m_Activation.Min);
        m_DistanceDelta = 1 / (approach * (m_Activation.Max - m_Activation.Min));
    }

    protected override void OnFrame()
    {
        if (!m_Update || !IsFree || Moved == null)
        {
            return;
        }

        if (m_Triggered)
        {
            m_TriggerTimer -= Time.deltaTime;
            // With 0.5 s left of 2, progress is 0.75. Testing the timer first avoids dividing by a
            // trigger time of 0.
            RunTo(m_TriggerTimer <= 0 ? 1 : 1 - m_TriggerTimer / m_TriggerTime);
        }
        else if (HeroZ < m_StartDistance)
        {
            Pose(0, 0);
        }
        else
        {
            DoBeginTrigger();
            // An activation of no length makes the delta infinite; the run then completes in one
            // frame.
            RunTo(float.IsFinite(m_DistanceDelta) ? (HeroZ - m_StartDistance) * m_DistanceDelta : 1);
        }
    }

    private static void FireOnce(ref bool fired, SceneObject? target)
    {
        if (!fired)
        {
            fired = true;
            FireTrigger(target);
        }
    }

    private static void FireTrigger(SceneObject? target) => target?.BroadcastMessage(nameof(DoTrigger), "");

    private void RunTo(float progress)
    {
        PoseAt(progress);
        if (m_BraodcastUpdate)
        {
            SceneObject.BroadcastMessage("DoUpdate");
        }

        if (progress < 1)
        {
            return;
        }

        // Fired before the flags are cleared; the other way round, its flag would stay set and
        // silence the next run's end.
        DoEndTrigger();
        m_Update = false;
        if (m_Triggered && m_MultiTrigger)
        {
            m_TriggerActive = m_BeginTriggerActive = m_EndTriggerActive = false;
        }
    }
}
