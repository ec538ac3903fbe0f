namespace Zimbler.Economy;

/// <summary>How each mood bends a voice.</summary>
public sealed class CharacterEmotionData : Asset
{
    [Authored] private CharacterEmotion[] m_CharacterEmotions = [];

    /// <summary>A mood that is not listed is spoken plainly.</summary>
    public CharacterEmotion GetCharacterEmotion(eVoiceEmotion emotion) => Array.Find(m_CharacterEmotions, entry => entry.m_Emotion == emotion) ?? new();

    public sealed class CharacterEmotion
    {
        public eVoiceEmotion m_Emotion = eVoiceEmotion.Default;

        /// <summary>The pitch over seconds.</summary>
        public Curve m_EmotionCurve = Curve.Linear(0f, 1f, 1f, 1f);
        public float m_VoiceGapChance = 0.2f;
        public float m_VoiceGapLength = 0.15f;
    }
}
