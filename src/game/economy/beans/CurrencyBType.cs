/*
 * Holds what is authored for one kind of bean, together with two running totals from which the
 * amount owned is worked out. The totals live only in this object and change through the setters
 * and increments, while the mark that its info was read goes to the player's progress under this
 * bean's ID. Pickup sounds need ShuffleOnPickupAudioClips first: it puts a shuffled list on the
 * track manager, and OnPickupAudioClip then steps through it.
 */
namespace Zimbler.Economy;

/// <summary>A kind of bean. Its balance is never saved: it is recounted from the levels and the rooms.</summary>
public sealed class CurrencyBType : IDAsset
{
    [Authored] private SceneObject[] m_ModelTemplates = [];
    [Authored] private OnPickupInfo m_OnPickupInfo;
    [Authored] private SceneObject[] m_OnScreenTemplates = [];
    [Authored] private Sprite? m_UIImage;
    [Authored] private Colour m_UIColour;
    [Authored] private InspectorLocalisation m_LocalisedName;
    [Authored] private InspectorLocalisation m_LocalisedLocation;
    [Authored] private InspectorLocalisation m_LocalisedUse;
    [Authored] private QuestCollectCurrencyB.eCurrencyBType m_QuestPickupType;

    public QuestCollectCurrencyB.eCurrencyBType QuestPickupType => m_QuestPickupType;

    public int AmountCollected { get; private set; }

    public int AmountSpent { get; private set; }

    /// <summary>
    /// Worked out at each read and not held at 0: 5 collected and 7 spent gives -2.
    /// </summary>
    public int AmountOwned => AmountCollected - AmountSpent;

    public bool InfoRead
    {
        get => GameProgress.Instance.GetCurrencyBUserData(ID).InfoRead;
        set => GameProgress.Instance.GetCurrencyBUserData(ID).InfoRead = value;
    }

    public int NumberOfModels => m_ModelTemplates.Length;

    public int NumberOfOnScreenModels => m_OnScreenTemplates.Length;

    /// <summary>A random one at every read.</summary>
    public SceneObject? OnScreenModelTemplate => m_OnScreenTemplates.ElementAtOrDefault(Chance.Range(0, m_OnScreenTemplates.Length));

    public OnPickupInfo PickupInfo => m_OnPickupInfo;

    /// <summary>The next of the level's shuffled squeaks at every read.</summary>
    public AudioClip? OnPickupAudioClip
    {
        get
        {
            GeneratedTrackManager track = GeneratedTrackManager.Instance;
            AudioClip[] clips = track.ShuffledCurrencyBAudioClips;
            // The index moves before the clip is read, so -1 leads to clip 0, and with 3 clips
            // index 2 wraps to (2 + 1) % 3 = 0. The check for an empty list also keeps the
            // remainder from dividing by zero.
            return clips.Length == 0 ? null : clips[track.CurrentCurrencyBAudioClipIndex = (track.CurrentCurrencyBAudioClipIndex + 1) % clips.Length];
        }
    }

    public Sprite? UIImage => m_UIImage;

    public Colour UIColour => m_UIColour;

    public string LocalisedName => m_LocalisedName.LocalisedText;

    public string LocalisedLocation => m_LocalisedLocation.LocalisedText;

    public string LocalisedUse => m_LocalisedUse.LocalisedText;

    /// <summary>
    /// Null for an index outside the array, negative ones included.
    /// </summary>
    public SceneObject? ModelTemplate(int index) => m_ModelTemplates.ElementAtOrDefault(index);

    /// <summary>
    /// The track manager keeps one list and one index for all kinds, so the kind that shuffled last
    /// decides what is heard.
    /// </summary>
    public void ShuffleOnPickupAudioClips()
    {
        GeneratedTrackManager.Instance.CurrentCurrencyBAudioClipIndex = -1;
        // Sorts by one random key per clip into a new array, which leaves the authored order
        // alone.
        GeneratedTrackManager.Instance.ShuffledCurrencyBAudioClips = [.. m_OnPickupInfo.AudioClips.OrderBy(_ => Chance.Value)];
    }

    /// <summary>
    /// Replaces the total where IncrementAmountCollected adds to it, so a recount has to set before
    /// it adds.
    /// </summary>
    public void SetAmountCollected(int amount) => AmountCollected = amount;

    public void IncrementAmountCollected(int amount) => AmountCollected += amount;

    public void SetAmountSpent(int amount) => AmountSpent = amount;

    public void IncrementAmountSpent(int amount) => AmountSpent += amount;

    /// <summary>The sounds and effect of picking one up.</summary>
    public struct OnPickupInfo
    {
        [Authored] private AudioClip[]? m_AudioClips;
        [Authored] private AudioMixerGroup? m_AudioMixerGroup;
        [Authored] private float m_Volume;
        [Authored] private float m_MinPitch;
        [Authored] private float m_MaxPitch;
        [Authored] private SceneObject? m_ParticleEffectObject;

        /// <summary>
        /// A struct left at its default has a null array here, so callers get an empty one instead.
        /// </summary>
        public readonly AudioClip[] AudioClips => m_AudioClips ?? [];

        public readonly AudioMixerGroup? AudioMixerGroup => m_AudioMixerGroup;

        public readonly float Volume => m_Volume;

        /// <summary>
        /// A reversed range, such as 1.2 to 0.8, gives the plain pitch 1. Otherwise each read draws
        /// anew.
        /// </summary>
        public readonly float Pitch => m_MinPitch > m_MaxPitch ? 1 : Chance.Range(m_MinPitch, m_MaxPitch);

        public readonly SceneObject? ParticleEffectObject => m_ParticleEffectObject;
    }
}
