namespace Zimbler.Player;

/// <summary>The hero's tuning for one type of level.</summary>
public sealed class ZimbleControlSettings : ControlSettings
{
    public float m_TiltSensitivity = 1f;
}
