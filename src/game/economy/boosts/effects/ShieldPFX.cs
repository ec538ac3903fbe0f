namespace Zimbler.Economy;

/// <summary>Shows how many shields the hero has left, and bursts for each that he loses.</summary>
public sealed class ShieldPFX : Component
{
    /// <summary>The look for no shield, for one, and so on.</summary>
    [Authored] private SceneObject[] m_ShieldStates = [];
    [Authored] private SceneObject m_DamageEffect = null!;

    private int m_ShieldCount;

    protected override void OnStart()
    {
        m_DamageEffect.SetActive(false);
        ShowState();
    }

    protected override void OnFrame()
    {
        if (PlayerController.Instance.ShieldCount != m_ShieldCount)
        {
            ShowState();
            StartRoutine(Burst());
        }
    }

    private void ShowState()
    {
        m_ShieldCount = PlayerController.Instance.ShieldCount;
        for (int count = 0; count < m_ShieldStates.Length; count++)
        {
            m_ShieldStates[count].SetActive(count == m_ShieldCount);
        }
    }

    private IEnumerator<Wait> Burst()
    {
        m_DamageEffect.SetActive(true);
        ParticleSystem particles = m_DamageEffect.GetComponentInChildren<ParticleSystem>()!;
        do
        {
            yield return Wait.NextFrame;
        }
        while (particles.IsPlaying);

        m_DamageEffect.SetActive(false);
    }
}
