/*
 * Keeps one selection for music and one for ambience, and lets m_MusicOn decide which of them the
 * single source serves. Setting a selection just marks it as pending; OnFrame then fades the
 * source out, stops it, and starts the queued entry on a later frame. Pausing uses the same volume
 * fade through m_PauseState. m_Volume is the level the fades work on, and MusicVolume copies it to
 * the source, or writes zero when music and sound are both off.
 */
namespace Zimbler.Presentation;

/// <summary>
/// Plays either music or ambience on one source, and fades in unscaled time. The game queues nothing on it:
/// what the player hears comes from <see cref="AudioControllerNew"/>.
/// </summary>
public sealed class MusicBehaviour : SceneSingleton<MusicBehaviour>
{
    public const int None = -1;

    private const float StartDelay = 0.5f;

    private readonly Selection m_Track = new();
    private readonly Selection m_Ambience = new();

    [Authored] private float m_FadeoutTime = 1;

    /// <summary>In the order of <see cref="Music"/>.</summary>
    [Authored] private AudioPoolClip[] m_Music = [];

    /// <summary>In the order of <see cref="eAmbient"/>.</summary>
    [Authored] private AudioPoolClip[] m_Ambient = [];

    private AudioSource? m_MusicSource;
    private float m_Volume;
    /// <summary>
    /// The volume of the entry that was started last, to which the fade returns after a pause.
    /// </summary>
    private float m_VolumeMax;
    private bool m_MusicOn = true;
    private bool m_SoundOn = true;
    private ePauseState m_PauseState = ePauseState.Normal;

    /// <summary>
    /// The numbers are positions in m_Music: Menu is 0 and Theme1 is 2. A value inserted in the
    /// middle shifts the later ones, and the table must follow.
    /// </summary>
    public enum Music
    {
        None = -1,
        Menu,
        Theme0,
        Theme1,
    }

    public enum eAmbient
    {
        None = -1,
        Menu,
        Cave,
        HighAltitude,
        LavaPit,
        Night,
        PlanetJungle,
        PlanetMushroom,
        PlanetDesert,
    }

    public enum ePauseState
    {
        FaneIn,
        Normal,
        FadeOut,
    }

    public enum eMusicState
    {
        Off,
        Ambient,
        Music,
    }

    /// <summary>
    /// Worked out when SoundOnOff is set, from m_MusicOn as it stands then; music takes precedence
    /// over ambience.
    /// </summary>
    public eMusicState MusicState { get; private set; }

    /// <summary>The track that was started last. Setting it fades that out, and then starts the new one.</summary>
    public int playing { get => m_Track.Current; set => m_Track.Queue(value); }

    public int PlayingAmbient { get => m_Ambience.Current; set => m_Ambience.Queue(value); }

    /// <summary>On, it plays the music; off, the ambience.</summary>
    public bool OnOff
    {
        get => m_MusicOn;
        set
        {
            m_MusicOn = value;
            if (m_MusicSource == null)
            {
                return;
            }

            // Marks the side that is now heard as pending, so that OnFrame fades out the other
            // side's clip and starts this one.
            Heard.Requeue();
            if (!value)
            {
                MusicVolume();
            }
            else if (!m_SoundOn)
            {
                // The ambience was muted until now, but with music on MusicVolume would let it
                // through while it fades. Stopping it also lets the music start on the next frame.
                m_MusicSource.Stop();
            }
        }
    }

    public bool SoundOnOff
    {
        set
        {
            m_SoundOn = value;
            MusicState = m_MusicOn ? eMusicState.Music : value ? eMusicState.Ambient : eMusicState.Off;
            MusicVolume();
        }
    }

    /// <summary>
    /// The volume step for one frame: 0.02 seconds with a fade time of 2 give 0.01. Unscaled time
    /// keeps fades running while the game stands still.
    /// </summary>
    public float FadeDeltaTime => Time.UnscaledDeltaTime / m_FadeoutTime;

    private Selection Heard => m_MusicOn ? m_Track : m_Ambience;

    /// <summary>Ends music and ambience, if there is a player.</summary>
    public static void QueueNothing()
    {
        if (Instance != null)
        {
            (Instance.playing, Instance.PlayingAmbient) = (None, None);
        }
    }

    /// <summary>
    /// Muting leaves m_Volume alone, so the right level is there when sound comes back.
    /// </summary>
    public void MusicVolume() => m_MusicSource?.Volume = m_MusicOn || m_SoundOn ? m_Volume : 0;

    public void PauseMusic(bool paused)
    {
        if (m_MusicSource == null)
        {
            return;
        }

        m_PauseState = paused ? ePauseState.FadeOut : ePauseState.FaneIn;
        if (!paused)
        {
            m_MusicSource.Resume();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_MusicSource = GetComponent<AudioSource>();
    }

    protected override void OnFrame()
    {
        if (m_MusicSource == null)
        {
            return;
        }

        // A pending change comes before the pause fades, and StartQueued sets the pause state
        // anew.
        if (Heard.IsPending && !m_MusicSource.IsPlaying)
        {
            StartQueued(m_MusicSource);
        }
        else if (Heard.IsPending)
        {
            if (FadeTowards(0))
            {
                m_MusicSource.Stop();
            }
        }
        else if (m_PauseState == ePauseState.FadeOut && FadeTowards(0))
        {
            m_MusicSource.Pause();
            m_PauseState = ePauseState.Normal;
        }
        else if (m_PauseState == ePauseState.FaneIn && FadeTowards(m_VolumeMax))
        {
            m_PauseState = ePauseState.Normal;
        }

        MusicVolume();
    }

    /// <summary>Answers whether the volume has arrived.</summary>
    private bool FadeTowards(float target) => (m_Volume = Maths.MoveTowards(m_Volume, target, FadeDeltaTime)) == target;

    private void StartQueued(AudioSource source)
    {
        // None or any index outside the table ends here. The selection stays pending and the
        // source silent until a valid entry is queued.
        if ((m_MusicOn ? m_Music : m_Ambient).ElementAtOrDefault(Heard.Queued) is not { } entry)
        {
            return;
        }

        (source.Clip, source.Loop, source.IgnoreListenerVolume) = (entry.m_Clip, entry.m_Loop, true);
        source.PlayDelayed(StartDelay);
        // Music rises from zero through the fade-in state, while ambience starts at its full
        // volume.
        m_VolumeMax = entry.m_Volume;
        (m_Volume, m_PauseState) = m_MusicOn ? (0, ePauseState.FaneIn) : (m_VolumeMax, ePauseState.Normal);
        Heard.Current = Heard.Queued;
        m_Track.IsPending = m_Ambience.IsPending = false;
    }

    /// <summary>Which entry of a table plays, and which is to follow it.</summary>
    private sealed class Selection
    {
        public int Current { get; set; } = None;

        public int Queued { get; private set; } = None;

        public bool IsPending { get; set; }

        public void Queue(int entry)
        {
            // While a change is pending, even the current entry is accepted, so it can replace a
            // queued None or another entry.
            if (entry != Current || IsPending)
            {
                (Queued, IsPending) = (entry, true);
            }
        }

        /// <summary>
        /// Takes up an entry that was queued while the other side was heard, or else the one
        /// started last.
        /// </summary>
        public void Requeue() => (Queued, IsPending) = (Queued == None ? Current : Queued, true);
    }
}
