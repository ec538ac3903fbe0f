/*
 * Moves an object along a path by steps that scale with the hero's speed. OnEnable draws a path,
 * and SetupPath sets the starting distance and state; the frame hook that matches updateMode then
 * adds the step from InternalUpdate through Advance. Sync passes the mover to the path's keyframe
 * lists, which call back into PathTrigger and PathAnimation or set the speed. Any m_MoveState but
 * None gives a step of 0; DoTrigger or the hero's nearness ends a wait.
 */
namespace Zimbler.Level;

/// <summary>Follows one of several paths at a multiple of the hero's speed, and stops and starts as the path's keyframes say.</summary>
public sealed class ChaseHandlerPath : PathMover
{
    public float speed = 1;
    public UpdateMode updateMode = UpdateMode.Frame;
    public TimeMode timeMode;
    public PathHandler?[] pathList = [];
    public ePlayType m_PlayType;
    public float m_RandomOffsetMin;
    public float m_RandomOffsetMax;
    public bool m_TriggerStart = true;
    public bool m_Pause;

    private bool m_PingPongReversed;
    private eState m_MoveState;

    /// <summary>How near the hero must come to end a wait.</summary>
    private float m_Parameter;
    private QzAnimation? m_Animation;
    private PathHandler? m_CurrentPath;

    public enum UpdateMode
    {
        /// <summary>
        /// Starts at 1, so a value of 0 matches no hook and the mover stands still.
        /// </summary>
        Frame = 1,
        LateFrame,
        FixedStep,
    }

    public enum TimeMode
    {
        Scaled,
        Unscaled,
    }

    public enum ePlayType
    {
        Forward,
        Reverse,
        PingPong,
    }

    /// <summary>What it waits for; with none it moves.</summary>
    public enum eState
    {
        None,
        Distance,
        Trigger,
        Death,
    }

    private float FrameTime => timeMode == TimeMode.Unscaled ? Time.UnscaledDeltaTime : Time.DeltaTime;

    public void SetupPath()
    {
        m_Pause = m_PingPongReversed = false;
        // Reverse starts at the far end and ignores the random offset; it reads the path's length,
        // so m_CurrentPath has to be set first.
        Distance = m_PlayType != ePlayType.Reverse ? Chance.Range(m_RandomOffsetMin, m_RandomOffsetMax) : m_CurrentPath?.GetPath?.Length ?? 0;
        m_MoveState = m_TriggerStart ? eState.Trigger : eState.None;
    }

    public override void Sync()
    {
        Path = m_CurrentPath != null ? m_CurrentPath.GetPath : null;
        if (Path == null)
        {
            return;
        }

        base.Sync();
        List<KeyframePair> pairs = m_CurrentPath!.GetPairs;
        pairs.RemoveAll(static pair => pair.List == null || pair.Target == null);
        // Indexed, because a foreach over a List throws if a keyframe's event changes the pairs
        // meanwhile.
        for (int i = 0; i < pairs.Count; i++)
        {
            pairs[i].List!.UpdateMovingObject(pairs[i], this);
        }
    }

    /// <summary>Answers how far to go in this much time.</summary>
    public float InternalUpdate(float deltaTime)
    {
        PlayerController hero = PlayerController.Instance;
        if (m_Pause || hero == null)
        {
            return 0;
        }

        // At a velocity of 8, a speed of 1.5 and 0.02 seconds the step is 0.24. It is worked out
        // before the wait is checked, so the frame that ends a wait still gives 0.
        float step = m_MoveState == eState.None ? hero.CurrentVelocity * speed * deltaTime : 0;
        if (m_MoveState == eState.Distance && Vector3.Distance(hero.ModelPosition.Position, Transform.Position) <= m_Parameter)
        {
            m_MoveState = eState.None;
        }

        bool backwards = m_PlayType == ePlayType.Reverse || m_PingPongReversed;
        if (m_PlayType == ePlayType.PingPong && Path != null)
        {
            // The direction of this step is already chosen, so the turn shows in the next one. On
            // a path of length 10 it turns back once Distance reaches 10, and forward again at 0
            // or less.
            m_PingPongReversed = backwards ? Distance > 0 : Distance >= Path.Length;
        }

        return backwards ? -step : step;
    }

    [Callable]
    public void DoTrigger(string name)
    {
        if (name == "" && m_MoveState == eState.Trigger)
        {
            m_MoveState = eState.None;
        }
        else if (name == "Death" && m_MoveState != eState.Death)
        {
            // Set before the broadcast, which reaches this component too: the state then stops the
            // second call from broadcasting again.
            m_MoveState = eState.Death;
            SceneObject.BroadcastMessage(nameof(DoTrigger), name);
        }
    }

    public void PathTrigger(TriggerKeyStruct key, float distance)
    {
        switch (key.m_Type)
        {
            case eTriggerKeyframeType.Distance:
                (m_MoveState, m_Parameter) = (eState.Distance, key.m_Value);
                break;
            case eTriggerKeyframeType.Trigger:
                m_MoveState = eState.Trigger;
                break;
            // Without a receiver no case fits and nothing happens. With no argument set, "" is
            // sent, which ends the wait of a mover that is waiting for a trigger.
            case eTriggerKeyframeType.FireTrigger when key.m_Receiver != null:
                key.m_Receiver.BroadcastMessage(string.IsNullOrEmpty(key.m_Function) ? nameof(DoTrigger) : key.m_Function, key.m_Camera ?? "");
                break;
            case eTriggerKeyframeType.Camera:
                CameraController.Instance.BeginUse(key.m_Camera ?? "", key.m_Value);
                break;
        }
    }

    public void PathAnimation(AnimationKeyStruct key)
    {
        if (m_Animation?.GetAnimation == null)
        {
            m_Animation = new QzAnimation(GetComponentInChildren<ClipPlayer>());
        }

        m_Animation.Perform(key.m_AnimationAction, key.m_AnimationName, key.m_BlendTime);
    }

    protected override void OnEnable()
    {
        m_MoveState = eState.None;
        m_CurrentPath = pathList.ElementAtOrDefault(Chance.Range(0, pathList.Length));
        // The drawn path is kept if it is active; otherwise the first active one in the list is
        // taken.
        if ((IsUsable(m_CurrentPath) ? m_CurrentPath : Array.Find(pathList, IsUsable)) is { } usable)
        {
            m_CurrentPath = usable;
            SetupPath();
        }
    }

    protected override void OnFixedStep() => Advance(UpdateMode.FixedStep, Time.DeltaTime);

    protected override void OnFrame() => Advance(UpdateMode.Frame, FrameTime);

    protected override void OnLateFrame() => Advance(UpdateMode.LateFrame, FrameTime);

    private static bool IsUsable(PathHandler? path) => path != null && path.SceneObject.ActiveInHierarchy;

    private void Advance(UpdateMode now, float deltaTime)
    {
        if (updateMode == now && GeneratedTrackManager.Instance != null && GeneratedTrackManager.Instance.LevelLoaded)
        {
            Distance += InternalUpdate(deltaTime);
        }
    }
}
