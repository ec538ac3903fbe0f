namespace Zimbler.Lifecycle;

/// <summary>The little teleporter that sets the hero down at the start of a level, and then powers down.</summary>
public sealed class Transporter : SceneSingleton<Transporter>
{
    private const float DistanceBehindHero = 7f;
    private const float LingerSeconds = 3f;

    [Authored] private SceneObject m_Model = null!;
    [Authored] private AudioPoolClip? m_TransporterAudio;

    /// <summary>Seconds of appearing, and again of powering down.</summary>
    [Authored] private float m_ScaleTime;
    [Authored] private Animator m_TransportAnim = null!;
    [Authored] private AudioSource? m_AudioSource;

    private TransporterState m_TransporterState;
    private float m_Time;

    public enum TransporterState
    {
        Off,
        Show,
        On,
        Hide,
    }

    public bool IsFinishTransporter { get; private set; }

    public void ActivateTransporter(bool finish) => Activate(PlayerController.Instance.CurrentPlayerPosition, finish);

    public void ActivateBossTransporter(bool finish)
    {
        PlayerController hero = PlayerController.Instance;
        Activate(hero.ModelPosition.Position.WithZ(hero.TransformRoot.Position.Z), finish);
    }

    public void HideSceneObject()
    {
        StopSound();
        HideModel();
        m_TransporterState = TransporterState.Off;
    }

    protected override void OnStart() => HideModel();

    protected override void OnLateFrame()
    {
        if (m_TransporterState is TransporterState.Show or TransporterState.Hide && (m_Time -= Time.DeltaTime) <= 0f)
        {
            Enter(m_TransporterState == TransporterState.Show ? TransporterState.On : TransporterState.Off);
        }
    }

    private void Activate(Vector3 hero, bool finish)
    {
        if (m_TransporterState == TransporterState.Off)
        {
            IsFinishTransporter = finish;
            Transform.SetPositionAndRotation(hero - Vector3.UnitZ * DistanceBehindHero, Quaternion.Identity);
            Enter(TransporterState.Show);
        }
    }

    private void Enter(TransporterState next)
    {
        m_TransporterState = next;
        m_Time = m_ScaleTime;
        switch (next)
        {
            case TransporterState.Show:
                // A quick restart finds the model still there from the last start, powered down and about to be hidden.
                HideModel();
                m_Model.SetActive(true);
                PlaySound();
                break;
            case TransporterState.On:
                StopSound();
                Enter(TransporterState.Hide);
                break;
            case TransporterState.Hide:
                m_TransportAnim.SetTrigger("PowerDown");
                PlaySound();
                break;
            case TransporterState.Off:
                StopSound();
                Invoke(nameof(HideModel), LingerSeconds);
                break;
        }
    }

    [Callable]
    private void HideModel()
    {
        CancelInvoke(nameof(HideModel));
        m_Model.SetActive(false);
    }

    private void PlaySound()
    {
        if (m_AudioSource != null)
        {
            m_TransporterAudio?.PlayClip(m_AudioSource);
        }
    }

    private void StopSound()
    {
        if (m_AudioSource != null)
        {
            m_AudioSource.Stop();
        }
    }
}
