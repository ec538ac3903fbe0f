/*
 * Turns the accelerometer's sideways reading into a change of a running value: Update takes the
 * current value and returns it moved by the tilt, either through the filter state kept in
 * m_LS_OurTilt or in direct proportion. The constructor hands the tuning values to a debug panel,
 * whose callbacks write back to this same object. Reset clears the filter state.
 */
namespace Zimbler.Player;

/// <summary>Tilting the device pushes the hero sideways.</summary>
public sealed class TiltControlScheme : ControlScheme
{
    private float m_LS_kFilteringFactor = 0.1f;
    private float m_LS_OurTilt;
    private float m_DirectMinValue = 0.1f;

    public TiltControlScheme(PlayerController controller)
        : base(controller)
    {
        DebugMovementSwitchUI.AddDropDown(0, "Algorithm", ControlType, value => ControlType = value);
        DebugMovementSwitchUI.AddVariable(0, "Tilt Sensitivity", Sensitivity, 1f, 200f, value => Sensitivity = value, 0.5f);
        DebugMovementSwitchUI.AddVariable(
            0, "Tilt Filtering Factor", m_LS_kFilteringFactor, 0.01f, 1f, value => m_LS_kFilteringFactor = value, 0.01f);
        DebugMovementSwitchUI.AddVariable(0, "Tilt Direct Min", m_DirectMinValue, 0.01f, 1f, value => m_DirectMinValue = value, 0.01f);
    }

    public enum Control
    {
        /// <summary>The tilt is smoothed.</summary>
        BrontelAlgorithm,

        /// <summary>The tilt acts at once, beyond a dead zone.</summary>
        Direct,
    }

    /// <summary>
    /// Starts as BrontelAlgorithm, the enum's zero value.
    /// </summary>
    public Control ControlType { get; set; }

    public float Sensitivity { get; set; } = 91f;

    public override void Reset() => m_LS_OurTilt = 0f;

    public override float Update(float current, bool invert)
    {
        float tilt = LimitLean(m_Controller.Accelerometer.X, invert);
        // In direct mode a tilt of 0.2 at sensitivity 91 and a PlayerDeltaTime of 0.02 adds 0.364;
        // a tilt below m_DirectMinValue returns current unchanged.
        return ControlType switch
        {
            Control.BrontelAlgorithm => current + Lean(ref m_LS_OurTilt, tilt, m_LS_kFilteringFactor, Sensitivity),
            Control.Direct when MathF.Abs(tilt) >= m_DirectMinValue => current + Sensitivity * tilt * m_Controller.PlayerDeltaTime,
            _ => current,
        };
    }
}
