namespace Zimbler.Level;

/// <summary>A level author's note of how an arc of coins was laid out. Nothing reads it in play.</summary>
public sealed class CoinArc : Component
{
    public eArcType m_ArcType;
    public float m_ZStartPosition;
    public float m_ZEndPosition;
    public float m_XDesitnation;
    public float m_YFinishHeight;
    public int m_CoinMax;
}
