/*
 * Runs a state machine along the path's points. Start or Wait gives way to Jump, which takes the
 * next point through BeginHop and readies the arc; Move sits out the delay, then flies until Land
 * chooses Jump, Wait or Complete. BeginHop raises m_Index at take-off, so from then on the current
 * node is m_Index - 1, and m_NextChaseData holds its data. Outside triggers go through Release,
 * which ignores them unless the chase is waiting for one.
 */
namespace Zimbler.Level;

/// <summary>Hops from node to node, waits for the hero or a trigger, and sets off the nodes that it touches. It never starts again.</summary>
public sealed class ChaseHandler : HoppingPath<ChaseData>
{
    /// <summary>The first hop waits for a trigger, not for the hero.</summary>
    public bool m_ChaseTriggered;
    public bool m_LookAtDirection;

    /// <summary>The share of what is left of a turn that it makes in a sixtieth of a second.</summary>
    public float m_LookAtDirectionLerp = 0.5f;

    private eChaseState m_State;
    private float m_JumpDistance;
    private float m_Delay;
    private bool m_Reversed;
    private QzAnimation? m_Animation;
    private Quaternion m_NodeDirectionEnd;

    // The node that it flies to, or stands on.
    private SceneObject? m_NextPlatfrom;
    private ChaseData? m_NextChaseData;

    public enum eChaseState
    {
        Start,
        Wait,
        Jump,
        Move,
        Complete,
    }

    public eChaseState State => m_State;

    /// <summary>
    /// Before the first hop there is no node yet, and the wait counts as one for the hero's
    /// distance.
    /// </summary>
    private eChaseActionType ChaseType => m_NextChaseData?.m_ActionType ?? eChaseActionType.Distance;

    [Callable]
    public void DoTrigger(string name) => Release();

    /// <summary>Releases it and turns the camera round, to see it come.</summary>
    [Callable]
    public void StartFollow_Callback()
    {
        Release();
        Reverse(true);
    }

    [Callable]
    public void EndFollow_Callback()
    {
        Release();
        Reverse(false);
    }

    [Callable]
    public void PlayAnimation(string clip) => m_Animation?.Play(clip);

    public void LoadedCallback(SceneObject created) => m_Animation ??= AnimationIn(created);

    public void Finished()
    {
        // No take-off follows to trigger this node, so it is done here, whatever its trigger
        // settings.
        m_State = eChaseState.Complete;
        TriggerNode();
        if (m_Reversed)
        {
            Reverse(false);
        }
    }

    protected override void OnStart()
    {
        Enabled = GetPathPointCount() > 0;
        // A release that came earlier has already moved the state on, and is kept.
        if (m_State == eChaseState.Start && !m_ChaseTriggered)
        {
            m_State = eChaseState.Wait;
        }

        m_Animation = AnimationIn(SceneObject);
        // The model may still be loading; then the callback looks for the clip player in what was
        // created.
        if (m_Animation == null)
        {
            GetComponentInChildren<ObjectReference>()?.RefLoadedCallback += LoadedCallback;
        }
    }

    protected override void OnFrame()
    {
        switch (m_State)
        {
            case eChaseState.Wait when ChaseType == eChaseActionType.Distance:
                RefreshPosition();
                // BeginHop starts the next hop from this value, so it must follow a point that
                // moves during the wait.
                m_NextPlatfromPos = Transform.Position;
                m_State = IsNear(Hero.ModelPosition) ? eChaseState.Jump : m_State;
                break;
            case eChaseState.Jump:
                Jump();
                break;
            // Jump has already played its clip and triggered the old node; only the flight is held
            // back.
            case eChaseState.Move when m_Delay > 0:
                m_Delay -= Time.DeltaTime;
                break;
            case eChaseState.Move:
                Move(m_NextChaseData!);
                break;
            case eChaseState.Complete:
                RefreshPosition();
                break;
        }
    }

    private static QzAnimation? AnimationIn(SceneObject model) => model.GetComponentInChildren<ClipPlayer>() is { } player ? new(player) : null;

    private void Release()
    {
        if (m_State == eChaseState.Start || (m_State == eChaseState.Wait && ChaseType == eChaseActionType.Trigger))
        {
            m_State = eChaseState.Jump;
        }
    }

    // Once he has fallen or finished, the camera is no longer the chase's to turn.
    private void Reverse(bool reversed)
    {
        m_Reversed = reversed;
        if (Hero.GameRunning)
        {
            Hero.ReverseGame(reversed);
        }
    }

    private void Jump()
    {
        if (BeginHop("Chase Handler") is not { } point)
        {
            return;
        }

        // Must come before the fields below are replaced: they still describe the node being left.
        // On the first hop there is none.
        if (m_NextChaseData is { TriggersOnLeaving: true })
        {
            TriggerNode();
        }

        ChaseData node = m_NextChaseData = GetPathData(m_Index - 1)!;
        m_NextPlatfrom = point.SceneObject;
        // Fixes the lane at take-off. Move leaves it alone for such a node, even if its platform
        // drifts.
        m_NextPlatfromPos.X = node.m_PlayerX ? Hero.TransformRoot.Position.X : m_NextPlatfromPos.X;
        PlayAnimation(node.m_AnimationJump);

        PrecalculateArc template = ArcOf(eArcType.Chase);
        (template.JumpHeight, template.JumpDistance) = (node.m_Height, HopLength);
        m_JumpArc = template.RecalculateJumpArc(m_NextPlatfromPos.Y - m_CurrentPlatfromPos.Y, reuse: m_JumpArc);
        m_NodeDirectionEnd = Rotations.Look(m_NextPlatfromPos - Transform.Position);
        (m_State, m_JumpDistance, m_Delay) = (eChaseState.Move, 0, node.m_Delay);
    }

    private void Move(ChaseData node)
    {
        // A node may ride on a platform that drifts.
        if (!node.m_PlayerX && m_NextPlatfrom != null)
        {
            m_NextPlatfromPos.X = m_NextPlatfrom.Transform.Position.X;
        }

        // Distance counts along z only: at 25 units a second, a hop of 10 takes 0.4 seconds
        // however far it goes sideways or up.
        m_JumpDistance += (node.OverrideVelocity ? node.m_Velocity : m_Velocity) * Time.DeltaTime;
        if (m_JumpDistance >= HopLength)
        {
            Land(node);
            return;
        }

        // The curve shifts where it is along the hop, not when it lands. A hop of no length has
        // landed above, before this division.
        Fly(node.m_NodeTweenCurve.Evaluate(m_JumpDistance / HopLength), node.m_Height > 0 ? m_JumpArc : null);
        if (m_LookAtDirection)
        {
            // Makes the turn independent of the frame rate: with 0.5, a sixtieth of a second gives
            // 0.5 and a thirtieth 0.75, the same as two short steps.
            float share = 1 - MathF.Pow(1 - Maths.Clamp01(m_LookAtDirectionLerp), Time.DeltaTime * 60);
            Transform.Rotation = Rotations.Slerp(Transform.Rotation, m_NodeDirectionEnd, share);
        }
    }

    private void Land(ChaseData node)
    {
        if (node.TriggersOnLanding)
        {
            TriggerNode();
        }

        PlayAnimation(node.m_AnimationLand);
        // The last step usually overshoots, so it is set exactly on the point.
        Transform.Position = m_NextPlatfromPos;
        if (IsOnLastHop || node.m_ActionType == eChaseActionType.Finish)
        {
            Finished();
        }
        else if (node.m_ActionType == eChaseActionType.Bounce)
        {
            // Leaves in the same frame, without a rest. If the next point is missing, the state
            // stays at Jump and the hop is tried again.
            m_State = eChaseState.Jump;
            Jump();
        }
        else
        {
            // This node's action type now decides whether the hero's distance or a trigger ends
            // the wait.
            m_State = eChaseState.Wait;
        }
    }

    private void TriggerNode()
    {
        if (m_NextPlatfrom != null)
        {
            m_NextPlatfrom.BroadcastMessage(nameof(DoTrigger), "");
        }
    }
}
