namespace Engine;

/// <summary>What a <see cref="Curve"/> does beyond its keys. All but <see cref="Loop"/> and <see cref="PingPong"/> hold the end value.</summary>
public enum CurveWrap
{
    Default = 0,
    Once = 1,
    Loop = 2,
    PingPong = 4,
    Hold = 8,
}
