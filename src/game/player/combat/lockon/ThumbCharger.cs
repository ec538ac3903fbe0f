/*
 * Shows the charge of a lock as a glow that follows the first touch, or the mouse when there is
 * none. Locks call the DoCharge methods as they ripen and DoReleaseCharge when shot; these go
 * through SetState, which also shows the charger and turns the component on. Hiding it through
 * ShowThumbCharger resets the charge to Off.
 */
namespace Zimbler.Player;

/// <summary>Glows at the mouse pointer in the colour of the lock, so that its ripening is seen without looking away.</summary>
public sealed class ThumbCharger : Component
{
    [Authored] private Transform m_ThumbChargeGraphic = null!;

    /// <summary>For Low, Mid and High.</summary>
    [Authored] private TierSettings[] m_TierSettings = [];
    [Authored] private ParticleSystem m_ThumbCharger = null!;
    [Authored] private ParticleSystem m_Torus = null!;
    [Authored] private ThumbChargeReleaseEffect m_ChargeRelease = null!;
    [Authored] private Camera? m_UICamera;

    /// <summary>
    /// The order matters: Low to High index m_TierSettings, and a state below Release counts as
    /// charging.
    /// </summary>
    public enum State
    {
        Low,
        Mid,
        High,
        Release,
        Off,
    }

    public State Charge { get; private set; } = State.Off;

    public bool ShowThumbCharger
    {
        get => Enabled && m_ThumbChargeGraphic.SceneObject.ActiveSelf;
        set
        {
            if (value != ShowThumbCharger)
            {
                m_ThumbChargeGraphic.SceneObject.SetActive(value);
                Enabled = value;
                // Showing keeps the charge and hiding forgets it, so the next one counts as new.
                Charge = value ? Charge : State.Off;
            }
        }
    }

    public void Setup(Camera camera) => m_UICamera = m_UICamera != null ? m_UICamera : camera;

    public void DoChargeLow() => SetState(State.Low);

    public void DoChargeMid() => SetState(State.Mid);

    public void DoChargeHigh() => SetState(State.High);

    public void DoReleaseCharge() => SetState(State.Release);

    protected override void OnFrame()
    {
        Vector2 pointer = InputManager.touchCount > 0 ? InputManager.GetTouch(0)!.position : Input.MousePosition;
        m_ThumbChargeGraphic.Position = m_UICamera!.ScreenToWorld(new Vector3(pointer, Canvas.Depth));
    }

    private void SetState(State state)
    {
        ShowThumbCharger = true;
        m_ThumbCharger.SceneObject.SetActive(state != State.Release);
        // Taken before Charge is overwritten below, since the burst needs to know whether a tier
        // was being charged.
        bool wasCharging = Charge < State.Release;
        if (state == State.Release)
        {
            m_ChargeRelease.SceneObject.SetActive(true);
            // A charge at High gives entry 2; a release with no charge running falls back to Low,
            // entry 0.
            m_ChargeRelease.SetColour(m_TierSettings[wasCharging ? (int)Charge : 0].ThumbColour);
            m_ChargeRelease.Play();
        }
        else
        {
            m_ThumbCharger.StartColour = m_TierSettings[(int)state].ThumbColour;
            m_Torus.StartColour = m_TierSettings[(int)state].TorusColour;
            m_Torus.Clear();
            // Going from one tier to the next leaves the glow's particles alone; only a new charge
            // clears old ones.
            if (!wasCharging)
            {
                m_ThumbCharger.Clear();
            }
        }

        Charge = state;
    }

    public struct TierSettings
    {
        public Colour ThumbColour;
        public Colour TorusColour;
    }
}
