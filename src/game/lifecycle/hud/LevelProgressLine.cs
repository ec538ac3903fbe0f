namespace Zimbler.Lifecycle;

/// <summary>The way from the start to the finish, with the hero and the checkpoints on it.</summary>
public sealed class LevelProgressLine : Component
{
    private readonly List<(CanvasImage Image, float Z)> m_Markers = [];

    [Authored] private Slider m_LineProgression = null!;
    [Authored] private Transform m_RootCheckPoints = null!;
    [Authored] private CanvasImage m_CheckPointHUD = null!;
    [Authored] private Sprite m_OnCheckPoint = null!;
    [Authored] private Sprite m_OffCheckPoint = null!;

    private LevelRoot? m_Level;
    private bool m_IsLaidOut;

    protected override void OnEnable()
    {
        m_Markers.ForEach(static marker => marker.Image.SceneObject.Destroy());
        m_Markers.Clear();
        m_IsLaidOut = false;
        m_Level = SceneObject.FindFirst<LevelRoot>();
        m_LineProgression.Value = m_LineProgression.Min;
        Follow();
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        // A level may take a moment to find its finish, or have none: until then the line stays empty.
        if (m_Level == null || m_Level.FinalPlatform.Z <= m_Level.StartPlatform.Z)
        {
            return;
        }

        if (!m_IsLaidOut)
        {
            LayOut(m_Level);
        }

        m_LineProgression.Value = PlayerController.Instance.CharacterAnchor.Position.Z;
        foreach ((CanvasImage image, float z) in m_Markers)
        {
            image.Sprite = m_LineProgression.Value >= z ? m_OnCheckPoint : m_OffCheckPoint;
        }
    }

    private void LayOut(LevelRoot level)
    {
        m_IsLaidOut = true;
        (m_LineProgression.Min, m_LineProgression.Max) = (level.StartPlatform.Z, level.FinalPlatform.Z);
        foreach (ScoreAwarder checkpoint in level.GetCheckPoints())
        {
            float z = checkpoint.Transform.Position.Z;
            CanvasImage marker = m_CheckPointHUD.Copy(m_RootCheckPoints);
            marker.GetComponent<RectTransform>()!.Anchor = new Vector2(Maths.InverseLerp(m_LineProgression.Min, m_LineProgression.Max, z), 0.5f);
            m_Markers.Add((marker, z));
        }
    }
}
