namespace Zimbler.Level;

/// <summary>What the mover's clips do when it passes an <see cref="AnimationKeyframe"/>.</summary>
public struct AnimationKeyStruct()
{
    public eAnimationAction m_AnimationAction;
    public string m_AnimationName = "";
    public float m_BlendTime = 0.2f;
}
