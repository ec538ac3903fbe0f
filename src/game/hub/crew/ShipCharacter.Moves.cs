/*
 * Puts a figure on one of a room's places, at once or by a walk, and aims the camera at him.
 * PlaceCharacter sets everything directly and records the room's x, from which later walks and
 * zooms are reckoned. MoveCharacter falls back on it unless he is visible and already in that
 * room; otherwise it runs Move, which chains turns and a walk in one routine held in
 * m_MoveRoutine. Each step sets the animator's state through SetCharacterState and closes with
 * EndStep. StopMoving drops the routine, and with it the callback of that move.
 */
using static Zimbler.Hub.ShipHubController;

namespace Zimbler.Hub;

// Where he stands, and how he gets there.
public abstract partial class ShipCharacter
{
    private const float Depth = -0.5f;
    private const float ZoomTime = 1f;

    /// <summary>
    /// May be left unset. PlaceCharacter returns it to full size, which undoes the shrinking by
    /// PlaceOnPlinth.
    /// </summary>
    [Authored] protected Transform? m_ScaleTransform;
    [Authored] private Transform m_RotationTransform = null!;
    [Authored] private Transform? m_HeadTransform;
    [Authored] private CharacterDirection[] m_FacingRotations = [];
    [Authored] private float m_YPosition;
    [Authored] private float m_TimeToMoveBetweenSlots;
    /// <summary>
    /// This curve and the next three turn the elapsed share of a walk into the share of the way
    /// covered; the digit is the number of places the walk spans.
    /// </summary>
    [Authored] private Curve m_Move1Curve = null!;
    [Authored] private Curve m_Move2Curve = null!;
    [Authored] private Curve m_Move3Curve = null!;
    [Authored] private Curve m_Move4Curve = null!;
    [Authored] private float m_TimeToRotateBetweenFacings;
    [Authored] private Curve m_FacingCurve = null!;
    [Authored] private float m_ZoomXOffset;
    [Authored] private float m_ZoomYOffset;

    private float m_RoomXPos;
    private Routine? m_MoveRoutine;

    /// <summary>False from the first step of a walk to its last, and so also after one that was cut short.</summary>
    private bool m_OnHisPlace;

    public RoomOffsets CurrentOffset { get; private set; }

    public CharacterFacing CurrentFacing { get; private set; }

    // Asked of the figure and not remembered: the cockpit rises with all who stand in it.
    private float RoomYPos => Transform.Position.Y - m_YPosition;

    public virtual void PlaceCharacter(float roomX, float roomY, RoomOffsets offset, CharacterFacing facing, bool playEnter, Action? callback)
    {
        StopMoving();
        m_RoomXPos = roomX;
        CurrentOffset = offset;
        CurrentFacing = facing;
        m_OnHisPlace = true;
        Transform.Position = new Vector3(roomX, m_YPosition + roomY, Depth);
        // Replaces the x written above: that was a world position, this is local to his parent.
        // XOf reads m_RoomXPos, so the room has to be recorded first.
        StandAt(XOf(offset));
        Pose(BodyRotation(facing), HeadRotation(facing));
        if (m_ScaleTransform != null)
        {
            m_ScaleTransform.LocalScale = Vector3.One;
        }
        else
        {
            Logger.Warning($"{Name} character scale transform is not assigned. This may create issues when moving the character about in the ship.");
        }

        if (playEnter)
        {
            // Here the callback waits until the animator is at rest again, or runs at once if he
            // cannot animate.
            TriggerUniqueAnimation(m_EnterTrigger, callback);
        }
        else
        {
            callback?.Invoke();
        }
    }

    /// <summary>Walks there. Who is hidden, or in another room, pops up there instead.</summary>
    public void MoveCharacter(float roomX, float roomY, RoomOffsets offset, CharacterFacing facing, Action? callback)
    {
        // The room's height is worked back from the figure. With m_YPosition 1 and the figure at
        // height 4 his room is at 3, so a roomY of 3 with the same x means a walk, and a roomY of
        // 8 a placement.
        if (Vector2.Distance(new(roomX, roomY), new(m_RoomXPos, RoomYPos)) > 0.01f || !SceneObject.ActiveInHierarchy)
        {
            PlaceCharacter(roomX, roomY, offset, facing, playEnter: true, callback);
            return;
        }

        // Leaves m_MoveRoutine null, on which the ??= below relies: with the old routine still in
        // it, the new one would not be remembered and could not be stopped.
        StopMoving();
        Routine? move = StartRoutine(Move(offset, facing, callback));

        // With nothing to do it has called back already, and that may have begun the next move.
        m_MoveRoutine ??= move;
    }

    public void ZoomToCharacter(float distance, bool useZoomTransition, Action? callback)
    {
        // The authored shift may not carry the camera past the room's outermost places. If those
        // give camera positions -4 and 4, a figure at 4 with a shift of 1 is still viewed from 4.
        float x = Maths.Clamp(m_ZoomXOffset + CameraXOf(CurrentOffset), CameraXOf(RoomOffsets.Left), CameraXOf(RoomOffsets.Right));
        ShipHubController.Instance.MoveCameraTo(new Vector3(x, Transform.Position.Y + m_ZoomYOffset, -distance), ZoomTime, useZoomTransition, callback);

        float CameraXOf(RoomOffsets offset) => -ShipHubController.Instance.GetRoomOffset(m_RoomXPos, offset);
    }

    /// <summary>
    /// Only a walk is turned back to Idle here, so a feeling or a speech that has replaced it plays
    /// on.
    /// </summary>
    protected void StopMoving()
    {
        m_MoveRoutine?.Stop();
        m_MoveRoutine = null;
        if (m_CurrentState == States.Walking)
        {
            SetCharacterState(States.Idle, null);
        }
    }

    private IEnumerator<Wait> Move(RoomOffsets offset, CharacterFacing facing, Action? callback)
    {
        // After a walk that was cut short CurrentOffset still names the place he left, though he
        // stands between two. The flag makes him walk even when that same place is asked for.
        if (offset != CurrentOffset || !m_OnHisPlace)
        {
            // His parent is turned about, so its x grows to the left.
            CharacterFacing way = XOf(offset) < Transform.LocalPosition.X ? CharacterFacing.Right : CharacterFacing.Left;
            if (way != CurrentFacing)
            {
                yield return Wait.For(MoveBetweenFacings(way));
            }

            yield return Wait.For(MoveBetweenOffsets(offset));
        }

        if (facing != CurrentFacing)
        {
            yield return Wait.For(MoveBetweenFacings(facing));
        }

        // Cleared before the callback, which may begin another move: clearing it afterwards would
        // lose the handle of that new routine.
        m_MoveRoutine = null;
        callback?.Invoke();
    }

    private IEnumerator<Wait> MoveBetweenOffsets(RoomOffsets destination)
    {
        SetCharacterState(States.Walking, null);
        // A walk three places long at 0.5 seconds a place takes 1.5 seconds and uses m_Move3Curve.
        // Returning to CurrentOffset after an interrupted walk gives a difference of 0, which is
        // raised to 1 so that the walk still takes time.
        int slots = Math.Max(1, Math.Abs(destination - CurrentOffset));
        Curve curve = slots switch { 2 => m_Move2Curve, 3 => m_Move3Curve, 4 => m_Move4Curve, _ => m_Move1Curve };
        (float start, float end, float duration) = (Transform.LocalPosition.X, XOf(destination), slots * m_TimeToMoveBetweenSlots);
        m_OnHisPlace = false;
        // Starting at one frame's time makes him move in the first frame. The loop ends before the
        // full duration, so the exact end is set after it; a duration of zero skips the loop and
        // its division.
        for (float elapsed = Time.DeltaTime; elapsed < duration; elapsed += Time.DeltaTime)
        {
            StandAt(Maths.Lerp(start, end, curve.Evaluate(elapsed / duration)));
            yield return Wait.NextFrame;
        }

        StandAt(end);
        (CurrentOffset, m_OnHisPlace) = (destination, true);
        EndStep();
        TriggerUniqueAnimation(m_WalkingStopTrigger, null);
    }

    private IEnumerator<Wait> MoveBetweenFacings(CharacterFacing destination)
    {
        // The turn starts from the pose he has now, not from the authored angle of CurrentFacing,
        // so it does not jump if an earlier turn was cut short.
        SetCharacterState(States.Turning, null);
        (Quaternion bodyStart, Quaternion bodyEnd) = (m_RotationTransform.LocalRotation, BodyRotation(destination));
        (Quaternion headStart, Quaternion headEnd) = (m_HeadTransform != null ? m_HeadTransform.LocalRotation : Quaternion.Identity, HeadRotation(destination));
        for (float elapsed = Time.DeltaTime; elapsed < m_TimeToRotateBetweenFacings; elapsed += Time.DeltaTime)
        {
            float turned = m_FacingCurve.Evaluate(elapsed / m_TimeToRotateBetweenFacings);
            Pose(Rotations.Lerp(bodyStart, bodyEnd, turned), Rotations.Lerp(headStart, headEnd, turned));
            yield return Wait.NextFrame;
        }

        Pose(bodyEnd, headEnd);
        CurrentFacing = destination;
        EndStep();
    }

    /// <summary>
    /// Sets the state without firing a trigger. Back at Idle, the next step counts as a change and
    /// fires its own. While he talks the state is kept, because StopTalking acts only in Talking.
    /// </summary>
    private void EndStep() => m_CurrentState = m_IsTalking ? m_CurrentState : States.Idle;

    /// <summary>
    /// Gives the x for Transform.LocalPosition: in a room at 30, a place with offset 2 is at 32.
    /// </summary>
    private float XOf(RoomOffsets offset) => ShipHubController.Instance.GetRoomOffset(m_RoomXPos, offset) + m_RoomXPos;

    private void StandAt(float x) => Transform.LocalPosition = Transform.LocalPosition.WithX(x);

    private void Pose(Quaternion body, Quaternion head)
    {
        m_RotationTransform.LocalRotation = body;
        if (m_HeadTransform != null)
        {
            m_HeadTransform.LocalRotation = head;
        }
    }

    /// <summary>
    /// Only the turn about the upright axis is replaced; the body keeps its present tilt. The head
    /// takes all its angles from the authored entry.
    /// </summary>
    private Quaternion BodyRotation(CharacterFacing facing) => Rotations.Euler(m_RotationTransform.LocalRotation.ToEuler() with { Y = DirectionOf(facing).m_Rotation });

    private Quaternion HeadRotation(CharacterFacing facing) => Rotations.Euler(DirectionOf(facing).m_HeadRotation);

    /// <summary>
    /// A facing without an authored entry gets a blank one, so body yaw and head angles are zero.
    /// </summary>
    private CharacterDirection DirectionOf(CharacterFacing facing) => Array.Find(m_FacingRotations, direction => direction.m_Facing == facing) ?? new();

    public sealed class CharacterDirection
    {
        public CharacterFacing m_Facing;
        public float m_Rotation;
        public Vector3 m_HeadRotation;
    }
}
