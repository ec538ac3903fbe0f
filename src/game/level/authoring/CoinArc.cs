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

    public eArcType ArcType { get => m_ArcType; set => m_ArcType = value; }

    public float ZStartPosition { get => m_ZStartPosition; set => m_ZStartPosition = value; }

    public float ZEndPosition { get => m_ZEndPosition; set => m_ZEndPosition = value; }

    public float XDesitnation { get => m_XDesitnation; set => m_XDesitnation = value; }

    public float YFinishHeight { get => m_YFinishHeight; set => m_YFinishHeight = value; }

    public int CoinMax { get => m_CoinMax; set => m_CoinMax = value; }
}
