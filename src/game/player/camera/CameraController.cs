namespace Zimbler.Player;

/// <summary>
/// Drives the level camera. Named behaviours on its children each work out a pose; it shows one of them, blends from one
/// to the next, and lays shake and a pulse of the field of view on top.
/// </summary>
public sealed partial class CameraController : SceneSingleton<CameraController>
{
    private const float RollOutSeconds = 0.12f;

    /// <summary>What the hero has passed by this share of his lead before the camera begins to dissolve.</summary>
    private const float PassedShare = 0.25f;

    /// <summary>About how far before the camera the hero is.</summary>
    private const float SwingRadius = 11f;

    [Authored] private string m_DefaultBehaviour = "";
    [Authored] private Camera m_MainCamera = null!;
    [Authored] private Curve m_EaseTween = new();

    private readonly Dictionary<string, CameraBehaviourBase> m_CameraBehaviours = [];
    private CameraBehaviourBase? m_LastBehaviour;
    private float m_TransitionWeight = 1f;
    private float m_TransitionTime = 1f;

    /// <summary>What an interrupted blend still had to go. The next blend starts from there, so the camera never jumps.</summary>
    private CameraPose m_Unfinished = CameraPose.None;

    /// <summary>How fast the interrupted blend was moving. It rolls out, so the camera does not jerk either.</summary>
    private Vector3 m_UnfinishedVelocity;

    /// <summary>How far the blend had the camera from the behaviour that it leads to in the last frame, and how fast that changed.</summary>
    private Vector3? m_BlendOffset;
    private Vector3 m_BlendVelocity;

    public bool InTransition { get; private set; }

    public CameraBehaviourBase? CurrentBehaviour { get; private set; }

    public Camera MainCamera => m_MainCamera;

    public Transform MainCameraTransform => m_MainCamera.Transform;

    /// <summary>Following behaviours take their bearing from this when they are reset.</summary>
    public Transform? FocusTransform { get; set; }

    /// <summary>Following behaviours multiply their distance by this.</summary>
    public float AspectScale => 1.5f;

    public CameraBehaviourBase? GetBehaviour(string name) => m_CameraBehaviours.GetValueOrDefault(name);

    public void BeginUse(string name, bool transition)
    {
        CameraBehaviourBase? behaviour = GetBehaviour(name);
        if (behaviour == null)
        {
            Logger.Error($"Unknown Camera Behaviour: {name}");
        }

        BeginUse(behaviour, transition);
    }

    public void BeginUse(string name, float transitionTime)
    {
        BeginUse(name, true);
        if (GetBehaviour(name) != null)
        {
            m_TransitionTime = transitionTime;
        }
    }

    public void BeginUse(CameraBehaviourBase? behaviour, bool transition)
    {
        if (behaviour == null || behaviour == CurrentBehaviour)
        {
            return;
        }

        CameraPose unfinished = CameraPose.None;
        m_BlendVelocity = m_UnfinishedVelocity = InTransition ? m_BlendVelocity : Vector3.Zero;
        m_BlendOffset = null;
        if (InTransition)
        {
            unfinished = Blend(m_TransitionWeight).Minus(CurrentBehaviour!.Pose);
            EndUse(m_LastBehaviour!);
        }

        behaviour.InternalUpdate();
        behaviour.InterpolateUpdateResults();
        m_Unfinished = unfinished;
        m_LastBehaviour = CurrentBehaviour;
        CurrentBehaviour = behaviour;
        InTransition = transition && m_LastBehaviour != null;
        m_TransitionTime = behaviour.transitionTime;
        m_TransitionWeight = InTransition && m_TransitionTime > 0f ? 0f : 1f;
    }

    public void EndUse(CameraBehaviourBase behaviour) => behaviour.EndUse();

    public void Reset()
    {
        if (CurrentBehaviour != null)
        {
            CurrentBehaviour.Reset();
        }
    }

    /// <summary>The camera stays where it is until a behaviour is begun.</summary>
    public void ClearCameraBehaviour()
    {
        CurrentBehaviour = m_LastBehaviour = null;
        InTransition = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var behaviours = new List<CameraBehaviourBase>();
        GetComponentsInChildren(behaviours);
        foreach (CameraBehaviourBase behaviour in behaviours)
        {
            string name = behaviour.SceneObject.Name;
            m_CameraBehaviours[name[(name.IndexOf('_') + 1)..]] = behaviour;
            behaviour.Controller = this;
        }
    }

    protected override void OnStart()
    {
        foreach (CameraBehaviourBase behaviour in m_CameraBehaviours.Values)
        {
            behaviour.Reset();
        }

        BeginUse(m_DefaultBehaviour, false);
    }

    protected override void OnLateFrame()
    {
        if (CurrentBehaviour == null)
        {
            return;
        }

        CurrentBehaviour.InternalUpdate();
        CurrentBehaviour.InterpolateUpdateResults();
        if (InTransition)
        {
            AdvanceBlend();
            CameraPose pose = Blend(m_TransitionWeight);
            MeasureBlend(pose.Position - CurrentBehaviour.Pose.Position);
            Show(pose);
        }
        else
        {
            UpdateShake(CurrentBehaviour);
            Show(CurrentBehaviour.Pose);
        }
    }

    private void AdvanceBlend()
    {
        m_LastBehaviour!.InternalUpdate();
        m_LastBehaviour.InterpolateUpdateResults();
        m_UnfinishedVelocity *= MathF.Exp(-Time.DeltaTime / RollOutSeconds);
        m_Unfinished = m_Unfinished with { Position = m_Unfinished.Position + m_UnfinishedVelocity * Time.DeltaTime };
        m_TransitionWeight = m_TransitionTime > 0f ? MathF.Min(1f, m_TransitionWeight + Time.DeltaTime / m_TransitionTime) : 1f;
        if (m_TransitionWeight == 1f)
        {
            InTransition = false;
            CurrentBehaviour!.BeginUse();
        }
    }

    private void MeasureBlend(Vector3 offset)
    {
        if (m_BlendOffset is { } before && Time.DeltaTime > 0f)
        {
            m_BlendVelocity = (offset - before) / Time.DeltaTime;
        }

        m_BlendOffset = offset;
    }

    private CameraPose Blend(float weight)
    {
        CameraBehaviourBase current = CurrentBehaviour!;
        CameraPose from = m_LastBehaviour!.Pose.Plus(m_Unfinished);
        CameraPose to = current.Pose;
        float eased = (current.m_OverrideInterpolation ? current.m_InterpolationCurve : m_EaseTween).Evaluate(weight);
        Quaternion rotation = Rotations.Lerp(from.Rotation, to.Rotation, eased);
        return new CameraPose(
            Maths.Lerp(from.Position, to.Position, eased) + Detour(from.Rotation, to.Rotation, rotation, eased),
            rotation,
            Maths.Lerp(from.FieldOfView, to.FieldOfView, weight));
    }

    /// <summary>
    /// The straight way between two views that face each other leads over the hero, who would be out of the picture. So the camera swings round him.
    /// </summary>
    private static Vector3 Detour(Quaternion from, Quaternion to, Quaternion now, float eased)
    {
        (Vector3 first, Vector3 last) = (from.Rotate(Vector3.UnitZ), to.Rotate(Vector3.UnitZ));
        float opposed = MathF.Max(0f, -Vector3.Dot(first, last));
        return (Maths.Lerp(first, last, eased) - now.Rotate(Vector3.UnitZ)) * (opposed * SwingRadius);
    }

    private void Show(CameraPose pose)
    {
        MainCameraTransform.LocalPosition = pose.Position;
        MainCameraTransform.LocalRotation = pose.Rotation;
        m_MainCamera.FieldOfView = pose.FieldOfView + UpdatePulse();

        // A camera ahead of him looks back: what is near it then is still to come, and stays. So does the floor on which he poses at the finish.
        PlayerController hero = PlayerController.Instance;
        bool onTheWay = hero != null && hero.PlayerState is PlayerController.eState.Running or PlayerController.eState.Damaged;
        float lead = onTheWay ? hero!.CameraPoint.Z - pose.Position.Z : 0f;
        m_MainCamera.PassingDistance = MathF.Max(0f, lead) * (1f - PassedShare);
    }
}
