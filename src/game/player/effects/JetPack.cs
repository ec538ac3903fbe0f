/*
 * Runs a small state machine for the pack: Show grows the model, On lets the particles burn, Hide
 * shrinks it and Off removes it. Each change of state goes through SetState, which restarts the
 * timer and switches the objects on or off. OnLateFrame advances the current state and then pins
 * the pack to a bone of the hero.
 */
namespace Zimbler.Player;

/// <summary>Grows on the hero's back for a dash, burns while he rises and shrinks away when he lands.</summary>
public sealed class JetPack : SceneSingleton<JetPack>
{
    [Authored] private SceneObject m_Model = null!;
    [Authored] private ParticleSystem? m_BoostParticle;
    [Authored] private ParticleSystem? m_HoverParticle;
    [Authored] private string m_WatchBone = "";
    [Authored] private float m_ScaleTime = 0.2f;
    [Authored] private Curve m_ScaleCurve = new();

    /// <summary>
    /// The bone that the pack is pinned to. It is looked up when the pack is shown, and kept for
    /// later uses while it exists.
    /// </summary>
    private Transform? m_AttatchTranform;
    private JetPacState m_JetPacState;
    /// <summary>
    /// Seconds left of growing or shrinking, counted down from m_ScaleTime.
    /// </summary>
    private float m_Time;

    public enum JetPacState
    {
        Off,
        Show,
        On,
        Hide,
    }

    /// <summary>
    /// False while it grows or shrinks, so the particles are off then too.
    /// </summary>
    public bool IsJetPackOn => m_JetPacState == JetPacState.On;

    public void ActivateJetPack() => SetState(JetPacState.Show);

    public void ActivateJetPackOutro() => ActivateJetPack();

    /// <summary>Does nothing while it is still growing.</summary>
    public void DeactivateJetPack()
    {
        if (IsJetPackOn)
        {
            SetState(JetPacState.Hide);
        }
    }

    /// <summary>Takes it off at once, whatever it is doing.</summary>
    public void Remove() => SetState(JetPacState.Off);

    protected override void OnStart() => Remove();

    protected override void OnLateFrame()
    {
        if (m_JetPacState is JetPacState.Show or JetPacState.Hide)
        {
            Resize(growing: m_JetPacState == JetPacState.Show);
        }
        else if (IsJetPackOn && m_BoostParticle != null && m_AttatchTranform != null)
        {
            // The pack still stands where the bone was at the last late frame, so the difference
            // is how far the bone has risen since. Were the position copied first, it would be 0
            // every time.
            Burn(m_BoostParticle, rise: m_AttatchTranform.Position.Y - Transform.Position.Y);
        }

        if (m_AttatchTranform != null)
        {
            Transform.Position = m_AttatchTranform.Position;
            Transform.Rotation = m_AttatchTranform.Rotation;
        }
    }

    private static void Burn(ParticleSystem flames, float rise)
    {
        // At exactly 0 the flames stay as they are, burning or not.
        if (rise > 0f)
        {
            flames.Play();
        }
        else if (rise < 0f)
        {
            flames.Stop();
        }
    }

    private void Resize(bool growing)
    {
        m_Time -= Time.DeltaTime;
        // The limits are reversed because the time runs down: with 0.2 s in all and 0.15 s left,
        // the curve is read at 0.25. Shrinking uses the same curve, taken from 1.
        float share = m_ScaleCurve.Evaluate(Maths.InverseLerp(m_ScaleTime, 0f, m_Time));
        m_Model.Transform.LocalScale = new Vector3(growing ? share : 1f - share);
        if (m_Time <= 0f)
        {
            SetState(growing ? JetPacState.On : JetPacState.Off);
        }
    }

    private void SetState(JetPacState state)
    {
        // A new outfit brings new bones, and the old one then equals null.
        if (state == JetPacState.Show && m_AttatchTranform == null && PlayerController.Instance.CharacterHandler is { } model)
        {
            m_AttatchTranform = model.GetBone(m_WatchBone);
        }

        (m_JetPacState, m_Time) = (state, m_ScaleTime);
        // The new state has to be stored by now, because IsJetPackOn below reads it.
        m_Model.SetActive(state != JetPacState.Off);
        m_BoostParticle?.SceneObject.SetActive(IsJetPackOn);
        m_HoverParticle?.SceneObject.SetActive(IsJetPackOn);
        m_HoverParticle?.Play();
    }
}
