namespace Zimbler.Player;

public sealed partial class AnimationManager
{
    /// <summary>One clip of the model.</summary>
    public sealed class AnimationItem : IAuthoredRecord
    {
        /// <summary>Left out, it is the name of the clip.</summary>
        public string m_Name = "";
        public AnimationClip? m_Clip;
        public float m_BlendTime = 0.1f;
        public bool m_Loop;
        public float m_Speed = 1f;

        /// <summary>Its share in the draw among its group's main clip and variants.</summary>
        public float m_variantWeighting = 1f;

        void IAuthoredRecord.OnLoaded() => m_Name = m_Name.Length == 0 && m_Clip != null ? m_Clip.Name : m_Name;
    }
}
