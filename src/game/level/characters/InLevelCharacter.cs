/*
 * Carries one character's authored settings and offers them through getters alone. The templates,
 * the image and the pickup's clip, mixer group and effect may be unset, so callers must be ready
 * for null.
 */
namespace Zimbler.Level;

/// <summary>Someone of the crew as they wait in a level to be rescued.</summary>
public sealed class InLevelCharacter : Asset
{
    [Authored] private ShipHubController.ShipCharacters m_Character;
    [Authored] private SceneObject? m_ModelTemplate;
    [Authored] private OnPickupInfo m_OnPickupInfo;
    [Authored] private SceneObject? m_OnScreenTemplate;
    [Authored] private Sprite? m_UIImage;
    [Authored] private Colour m_UIColour;
    [Authored] private InspectorLocalisation m_LocalisedName;

    public ShipHubController.ShipCharacters ID => m_Character;

    public SceneObject? ModelTemplate => m_ModelTemplate;

    /// <summary>
    /// A struct, so each read hands out a copy.
    /// </summary>
    public OnPickupInfo PickupInfo => m_OnPickupInfo;

    public SceneObject? OnScreenModelTemplate => m_OnScreenTemplate;

    public Sprite? UIImage => m_UIImage;

    public Colour UIColour => m_UIColour;

    /// <summary>
    /// Asks m_LocalisedName again at each read and keeps no text of its own.
    /// </summary>
    public string LocalisedName => m_LocalisedName.LocalisedText;

    /// <summary>The sound and effect of the rescue.</summary>
    public struct OnPickupInfo
    {
        [Authored] private AudioClip? m_AudioClip;
        [Authored] private AudioMixerGroup? m_AudioMixerGroup;
        /// <summary>
        /// The struct sets no defaults, so volume and pitch are 0 until somebody authors them.
        /// </summary>
        [Authored] private float m_Volume;
        [Authored] private float m_Pitch;
        [Authored] private SceneObject? m_ParticleEffectObject;

        public readonly AudioClip? AudioClip => m_AudioClip;

        public readonly AudioMixerGroup? AudioMixerGroup => m_AudioMixerGroup;

        public readonly float Volume => m_Volume;

        public readonly float Pitch => m_Pitch;

        public readonly SceneObject? ParticleEffectObject => m_ParticleEffectObject;
    }
}
