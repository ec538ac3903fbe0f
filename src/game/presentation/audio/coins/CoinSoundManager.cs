using static Zimbler.Player.PlayerController;

namespace Zimbler.Presentation;

/// <summary>Lets coins sing: each coin of a group that is collected in order plays the next beat of the level's melody.</summary>
public sealed class CoinSoundManager : Component
{
    private const float StandingStill = 0.00001f;

    /// <summary>Seconds from one plain coin to the next, at most, for both to be of one row: it reaches from hop to hop.</summary>
    private const float RowGap = 0.6f;

    /// <summary>How many notes a row that has reached the top of the scale climbs again and again.</summary>
    private const int LastNotes = 3;

    private readonly List<CoinSoundClip> m_CurrentSoundClips = new(32);

    /// <summary>For coins outside a group or out of order.</summary>
    [Authored] private AudioPoolClip m_DefaultSound = new();

    /// <summary>Chosen anew whenever a level starts.</summary>
    [Authored] private CoinMelody? m_Melody;

    private int m_Part;
    private MusicalNotes.Pitch[] m_Scale = [];
    private int m_ScaleStep;
    private int m_DefaultSoundFrame = -1;
    private float m_DefaultSoundTime = float.MinValue;

    public CoinMelody? Melody => m_Melody;

    /// <summary>A bar lasts as long as one of the hero's jumps.</summary>
    public void OnPickUp(GroupablePickup coin, bool nextInSequence)
    {
        float speed = PlayerController.Instance.CurrentVelocity;
        float barTime = speed > StandingStill ? GeneratedTrackManager.Instance.m_ArcDistance / speed : 0;
        OnPickUp(coin.GroupIdx, coin.GroupPickupCount, nextInSequence, barTime);
    }

    /// <summary>The index is -1 for a coin outside any group; the bar time is in seconds.</summary>
    public void OnPickUp(int index, int groupSize, bool nextInSequence, float barTime)
    {
        if (index < 0 || !nextInSequence || m_Melody == null)
        {
            PlayDefaultSound();
            ResetToFirstPart();
        }
        else if (LocalData.VolumeAmbient > 0)
        {
            PlayClips(m_Melody, index, groupSize, barTime);
        }
    }

    /// <summary>A live event's melody holds over the theme's; the scale is always the planet's.</summary>
    public void PickMelody()
    {
        eMelodyTypes type = BoostManager.Active<CoinMultiplier>() != null ? eMelodyTypes.CoinMultiplier : eMelodyTypes.Default;
        m_Melody = (EventManager.Instance != null ? EventManager.Instance.GetCoinMelody(type) : null) ?? ThemeManager.Instance.FindCoinMelody(type);
        m_Scale = ThemeManager.Instance.FindCoinScale();
    }

    public void ResetToFirstPart() => m_Part = 0;

    public void PlayClips(CoinMelody melody, int index, int groupSize, float barTime)
    {
        m_Part = m_Part < melody.PartCount ? m_Part : 0;
        bool isLastCoin = index + 1 == groupSize;
        bool anyVoiceSings = false;
        foreach (CoinGroupSounds voice in melody.PartCount > 0 ? melody[m_Part] : [])
        {
            // After the last coin the rest of the phrase plays by itself, bar by bar.
            int end = isLastCoin ? voice.NumberOfBeats : Math.Min(index + 1, voice.NumberOfBeats);
            for (int beat = index; beat < end; beat++)
            {
                m_CurrentSoundClips.Add(voice.GetCoinSoundClip(beat, barTime, beat - index));
                anyVoiceSings = true;
            }

            if (isLastCoin)
            {
                voice.ResponseMelody.PlayClip();
            }
        }

        if (!anyVoiceSings)
        {
            PlayDefaultSound();
        }

        m_Part += isLastCoin ? 1 : 0;
    }

    protected override void OnStart() => PlayerController.Instance?.CharacterActionCallback += OnHeroAction;

    protected override void OnDestroy() => PlayerController.Instance?.CharacterActionCallback -= OnHeroAction;

    protected override void OnFrame()
    {
        for (int i = m_CurrentSoundClips.Count - 1; i >= 0; i--)
        {
            if (m_CurrentSoundClips[i].UpdatePlay(1))
            {
                m_CurrentSoundClips.RemoveAt(i);
            }
        }
    }

    /// <summary>Once for all coins of a frame: copies that begin together add up to one sound that drowns all others.</summary>
    private void PlayDefaultSound()
    {
        if (m_DefaultSoundFrame != Time.Frame)
        {
            m_DefaultSoundFrame = Time.Frame;
            ClimbTheScale();
            m_DefaultSound.PlayClip();
        }
    }

    private void ClimbTheScale()
    {
        if (m_Scale.Length > 0)
        {
            int next = m_ScaleStep + 1 < m_Scale.Length ? m_ScaleStep + 1 : Math.Max(m_Scale.Length - LastNotes, 0);
            m_ScaleStep = Time.Now - m_DefaultSoundTime > RowGap ? 0 : next;
            m_DefaultSound.m_Pitch = PitchConverter.PitchToFraction(m_Scale[m_ScaleStep]);
        }

        m_DefaultSoundTime = Time.Now;
    }

    private void OnHeroAction(eAction action)
    {
        if (action == eAction.StartLevel)
        {
            PickMelody();
        }

        if (action is eAction.StartLevel or eAction.Death or eAction.Revive or eAction.LevelComplete or eAction.LevelExit)
        {
            ResetToFirstPart();
        }
    }
}
