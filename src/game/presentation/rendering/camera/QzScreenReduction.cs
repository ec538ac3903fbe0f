namespace Zimbler.Presentation;

/// <summary>The console's switch that has the main camera draw only a fraction of the pixels, shown as sharp squares.</summary>
public sealed class QzScreenReduction : Component
{
    private static Factor m_Scale = Factor.Full;
    private static int s_ArbiscopeID = -1;

    [Authored] private QzScreenReductionUpscale m_Target = null!;

    private Camera? m_Camera;
    private Factor m_CurrentFactor = Factor.Full;
    private RenderTexture? m_Buffer;

    static QzScreenReduction() => World.OnReset(() => (m_Scale, s_ArbiscopeID) = (Factor.Full, -1));

    /// <summary>What the screen's width and height are divided by.</summary>
    public enum Factor
    {
        Full = 1,
        Half = 2,
        Quater = 4,
        Eighth = 8,
        Sixteenth = 16,
    }

    /// <summary>The text of its button in the console.</summary>
    public static string Label => $"Resolution: {m_Scale}";

    public static Factor Scale => m_Scale;

    public RenderTexture? Buffer => m_Buffer;

    private (int Width, int Height) ReducedSize => (Screen.Width / (int)m_CurrentFactor, Screen.Height / (int)m_CurrentFactor);

    public static void AddConsoleEntry() => s_ArbiscopeID = Arbiscope.AddFunction(s_ArbiscopeID, Label, NextFactor);

    /// <summary>What its button does: the next coarser factor, and after the coarsest the full picture.</summary>
    public static void NextFactor()
    {
        m_Scale = m_Scale == Factor.Sixteenth ? Factor.Full : (Factor)((int)m_Scale * 2);
        Arbiscope.AddFunction(s_ArbiscopeID, Label, NextFactor);
    }

    protected override void OnCreate()
    {
        AddConsoleEntry();
        m_Camera = GetComponent<Camera>();
        if (m_Camera == null)
        {
            Logger.Error("[QzScreenReduction] No camera was found on its object.");
            return;
        }

        m_Camera.BeforeDraw += FollowFactor;
    }

    protected override void OnLateFrame()
    {
        if (m_Camera != null && m_Camera.Enabled)
        {
            // Woken only when the drawing has begun, the second camera would miss that frame and leave it black.
            FollowFactor();
        }
        else
        {
            DrawToScreen();
        }
    }

    protected override void OnDisable() => DrawToScreen();

    protected override void OnDestroy()
    {
        if (m_Camera != null)
        {
            m_Camera.BeforeDraw -= FollowFactor;
        }
    }

    private void FollowFactor()
    {
        bool settled = m_CurrentFactor == Factor.Full || !m_Camera!.Enabled
            || m_Target.SceneObject.ActiveSelf && (m_Buffer == null || (m_Buffer.Width, m_Buffer.Height) == ReducedSize);
        if (!IsRunning || m_Scale == m_CurrentFactor && settled)
        {
            return;
        }

        m_CurrentFactor = m_Scale;
        DrawToScreen();
        if (m_CurrentFactor == Factor.Full)
        {
            return;
        }

        if (ReducedSize is not ( > 0 and var width, > 0 and var height))
        {
            Logger.ErrorOnce("[QzScreenReduction] Failed to create reduced render target.");
            return;
        }

        m_Target.SceneObject.SetActive(true);
        m_Camera!.Target = m_Buffer = new RenderTexture { Name = "Reduced", Width = width, Height = height, PointFilter = true };
    }

    private void DrawToScreen()
    {
        if (m_Buffer != null)
        {
            m_Buffer.Release();
            m_Camera!.Target = m_Buffer = null;
            m_Target.SceneObject.SetActive(false);
        }
    }
}
