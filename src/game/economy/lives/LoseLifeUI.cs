namespace Zimbler.Economy;

/// <summary>A heart pops, and the number beside it drops by one. It takes no presses, and leaves when it is over or something comes on top.</summary>
public sealed class LoseLifeUI : UIPanel
{
    [Authored] private SceneObject m_ObjectLoseLife = null!;
    [Authored] private Label m_textLife = null!;

    public override void OnPushedToStack()
    {
        m_ObjectLoseLife.SetActive(true);
        OldLife();
    }

    public override void OnLostFocus() => PopSelf();

    /// <summary>The life is spent before this panel is pushed.</summary>
    public void OldLife() => m_textLife.Text = $"x{LivesManager.Instance.NumberOfLives + 1}";

    [Callable]
    public void UpdateLife() => m_textLife.Text = $"x{LivesManager.Instance.NumberOfLives}";

    [Callable]
    public void DisableSceneObject() => m_ObjectLoseLife.SetActive(false);

    protected override void OnFrame()
    {
        if (!m_ObjectLoseLife.ActiveSelf)
        {
            PopSelf();
        }
    }
}
