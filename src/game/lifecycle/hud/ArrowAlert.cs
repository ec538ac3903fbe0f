namespace Zimbler.Lifecycle;

/// <summary>An arrow that points at what the player should click next. Whoever asked for it destroys it.</summary>
public sealed class ArrowAlert : Component
{
    /// <summary>How far up a thing of the ship the tip lies. Above a tall machine there is no room for an arrow.</summary>
    private const float MostAboveMiddle = 1.2f;

    [Authored] private float m_TimeToShowSeconds;
    [Authored] private SceneObject m_ArrowObject = null!;

    private float m_Timer;

    /// <summary>Above 0, the arrow shows only while the map shows that sector.</summary>
    public int MySectorIndex { get; set; }

    /// <summary>Names something of the ship or its HUD to keep pointing at. It is asked in every frame, for the strip's icons change their tasks.</summary>
    public Func<SceneObject?>? FindTarget { private get; set; }

    /// <summary>What it points at now, if that can be seen.</summary>
    public SceneObject? Target { get; private set; }

    public void SetShowDelaySeconds(float seconds) => m_TimeToShowSeconds = seconds;

    protected override void OnStart() => m_ArrowObject.SetActive(false);

    protected override void OnFrame()
    {
        if (m_Timer < m_TimeToShowSeconds)
        {
            m_Timer += Time.DeltaTime;
            return;
        }

        if (FindTarget != null)
        {
            Follow(FindTarget());
            return;
        }

        PlanetMenuController? menu = PlanetMenuController.Instance;
        m_ArrowObject.SetActive(
            MySectorIndex <= 0 || (menu != null && menu.CurrentView == PlanetMenuController.View.Sector && menu.CurrentSector?.Index == MySectorIndex));
    }

    private static Vector2 TipInView(SceneObject target)
    {
        if (target.GetComponent<Collider>() is { Bounds: var bounds })
        {
            Vector3 tip = bounds.Centre + (Vector3.UnitY * MathF.Min(bounds.Size.Y / 2f, MostAboveMiddle));
            return ShipHubController.Instance.ShipCamera.WorldToViewport(tip).AsVector2();
        }

        Rect pixels = Canvas.PixelsOf(target.Transform);
        return (pixels.Centre + (Vector2.UnitY * pixels.Size.Y / 2f)) / Screen.SafeArea.Size;
    }

    private void Follow(SceneObject? target)
    {
        Target = target;
        m_ArrowObject.SetActive(target != null);
        if (target != null)
        {
            GetComponent<RectTransform>()!.Anchor = TipInView(target);
        }
    }
}
