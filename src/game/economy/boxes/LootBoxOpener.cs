namespace Zimbler.Economy;

/// <summary>The gesture that opens a box. While it is made, light grows behind the box and a scale climbs.</summary>
public abstract class LootBoxOpener : Component
{
    private static readonly int[] s_Semitones = [0, 2, 4, 7, 9, 12];

    [Authored] private InspectorLocalisation m_Hint;

    /// <summary>The mouse that shows the gesture until the player begins it.</summary>
    [Authored] private SceneObject m_Mouse = null!;
    [Authored] private CanvasImage m_Light = null!;
    [Authored] private UIAudioSource m_Note = null!;

    private Action? m_Open;
    private int m_NotesPlayed;

    public string Hint => m_Hint.LocalisedText;

    public void Initialize(Action open) => m_Open = open;

    protected void Open() => m_Open?.Invoke();

    protected override void OnEnable() => ShowWaiting();

    protected override void OnDisable() => m_Light.Alpha = 0f;

    protected virtual void ShowWaiting()
    {
        (m_NotesPlayed, m_Light.Alpha) = (0, 0f);
        m_Mouse.SetActive(true);
    }

    /// <param name="share">How much of the gesture is made, from 0 to 1.</param>
    protected void ShowProgress(float share)
    {
        m_Mouse.SetActive(false);
        m_Light.Alpha = Maths.Lerp(0.3f, 1f, share);
        m_Light.Transform.LocalScale = new Vector3(Maths.Lerp(0.8f, 1.3f, share));

        int note = Maths.FloorToInt(Maths.Clamp01(share) * (s_Semitones.Length - 1));
        if (note >= m_NotesPlayed)
        {
            m_NotesPlayed = note + 1;
            m_Note.pitch = MathF.Pow(2f, s_Semitones[note] / 12f);
            m_Note.Play();
        }
    }

    protected Vector2 LocalPointOf(PointerEvent pointer) =>
        Transform.InverseTransformPoint(pointer.Camera!.ScreenToWorld(new Vector3(pointer.Position, Canvas.Depth))).AsVector2();
}
