/*
 * Maps the hero's world Z onto a slider that runs from the level's start to its finish. OnEnable
 * throws away the old markers and looks up the level. Follow then runs after each frame; once a
 * finish is known it lays out the range and the checkpoint markers a single time, and from then on
 * moves the slider and switches the marker sprites.
 */
namespace Zimbler.Lifecycle;

/// <summary>The way from the start to the finish, with the hero and the checkpoints on it.</summary>
public sealed class LevelProgressLine : Component
{
    /// <summary>
    /// Z is the checkpoint's place in the world, in the same units as the slider.
    /// </summary>
    private readonly List<(CanvasImage Image, float Z)> m_Markers = [];

    [Authored] private Slider m_LineProgression = null!;
    [Authored] private Transform m_RootCheckPoints = null!;
    [Authored] private CanvasImage m_CheckPointHUD = null!;
    [Authored] private Sprite m_OnCheckPoint = null!;
    [Authored] private Sprite m_OffCheckPoint = null!;

    private LevelDataBase? m_Level;
    private bool m_IsLaidOut;

    protected override void OnEnable()
    {
        // The markers are copies made by LayOut, so they must be destroyed before the list forgets
        // them.
        m_Markers.ForEach(static marker => marker.Image.SceneObject.Destroy());
        m_Markers.Clear();
        m_IsLaidOut = false;
        m_Level = SceneObject.FindFirst<LevelDataBase>();

        // An arena has no way to show.
        Transform.LocalScale = m_Level is BossRoot ? Vector3.Zero : Vector3.One;
        m_LineProgression.Value = m_LineProgression.Min;
        Follow();
    }

    protected override void OnLateFrame() => Follow();

    /// <summary>
    /// Any other kind of level gets the lowest float, which can't lie beyond its start, so Follow
    /// gives up before laying anything out.
    /// </summary>
    private static float FinishOf(LevelDataBase level) => level switch
    {
        LevelRoot run => run.FinalPlatform.Z,
        RocketRoot => GeneratedTrackManager.Instance.LastRowDistance,
        _ => float.MinValue,
    };

    private void Follow()
    {
        // A level may take a moment to find its finish, or have none: until then the line stays empty.
        if (m_Level == null || FinishOf(m_Level) <= m_Level.Transform.Position.Z)
        {
            return;
        }

        if (!m_IsLaidOut)
        {
            LayOut(m_Level);
        }

        // Needs no conversion, because LayOut set the slider's ends in world Z.
        m_LineProgression.Value = PlayerController.Instance.CharacterAnchor.Position.Z;
        foreach ((CanvasImage image, float z) in m_Markers)
        {
            image.Sprite = m_LineProgression.Value >= z ? m_OnCheckPoint : m_OffCheckPoint;
        }
    }

    /// <summary>
    /// Reads the finish once; a later change to it has no effect until the line is enabled again.
    /// </summary>
    private void LayOut(LevelDataBase level)
    {
        m_IsLaidOut = true;
        (m_LineProgression.Min, m_LineProgression.Max) = (level.Transform.Position.Z, FinishOf(level));
        // Only a LevelRoot supplies checkpoints; other levels get an empty list and a bare line.
        foreach (ScoreAwarder checkpoint in (level as LevelRoot)?.GetCheckPoints() ?? [])
        {
            float z = checkpoint.Transform.Position.Z;
            CanvasImage marker = m_CheckPointHUD.Copy(m_RootCheckPoints);
            // The anchor is a share of the root's width: with a start at 0 and a finish at 200, a
            // checkpoint at 50 sits at 0.25.
            marker.GetComponent<RectTransform>()!.Anchor = new Vector2(Maths.InverseLerp(m_LineProgression.Min, m_LineProgression.Max, z), 0.5f);
            m_Markers.Add((marker, z));
        }
    }
}
