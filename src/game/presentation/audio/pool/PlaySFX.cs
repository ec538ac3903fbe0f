/*
 * Measures each frame how many seconds the hero needs to reach this object, and calls Play when
 * that first falls to targetTime. isYoltInRange blocks further warnings until OnEnable clears it,
 * so the object can be switched off and on for reuse. During gameplay OnFrame also sets the volume
 * each frame.
 */
namespace Zimbler.Presentation;

/// <summary>An obstacle's warning: it sounds once, a set time before the hero gets there.</summary>
public sealed class PlaySFX : Component
{
    [Authored] private AudioClip[] ObstacleSFX = [];
    [Authored] private AudioSource? _audioSource;
    [Authored] private bool loopingAudio;

    /// <summary>Seconds of warning.</summary>
    [Authored] private float targetTime;
    [Authored] private float chanceToPlay = 1;

    private bool isYoltInRange;

    [Callable]
    public void Play()
    {
        // The chance is drawn once per call; a failed draw is not repeated, because OnFrame has
        // already set isYoltInRange.
        if (_audioSource == null || ObstacleSFX.Length == 0 || Chance.Value > chanceToPlay)
        {
            return;
        }

        AudioClip clip = ObstacleSFX[Chance.Range(0, ObstacleSFX.Length)];
        _audioSource.Loop = loopingAudio;
        // LocalData.VolumeAmbient holds the effects volume that AudioControllerNew saves.
        if (LocalData.VolumeAmbient <= 0)
        {
            return;
        }

        if (loopingAudio)
        {
            _audioSource.Clip = clip;
            _audioSource.Play();
        }
        else
        {
            // A one-shot cannot loop, which is why the looping case sets the clip and calls Play.
            _audioSource.PlayOneShot(clip);
        }
    }

    protected override void OnCreate()
    {
        _audioSource = _audioSource != null ? _audioSource : GetComponentInChildren<AudioSource>(includeInactive: true);
        if (_audioSource == null)
        {
            // Without a source there is nothing to do each frame; the error is kept for objects
            // that do have clips.
            Enabled = false;
            if (ObstacleSFX.Length > 0)
            {
                Logger.ErrorOnce($"[PlaySFX] {Name} has clips but no audio source.", this);
            }
        }
    }

    protected override void OnEnable()
    {
        isYoltInRange = false;
        if (_audioSource != null)
        {
            _audioSource.Stop();
            _audioSource.Volume = 1;
        }
    }

    protected override void OnFrame()
    {
        if (_audioSource == null || GameController.Instance == null || GameController.Instance.state != GameController.State.LevelGameplay)
        {
            return;
        }

        PlayerController hero = PlayerController.Instance;
        // At 30 units ahead and a speed of 15 this is 2 seconds; it turns negative once the hero
        // has passed.
        float time = (Transform.Position.Z - hero.ModelPosition.Position.Z) / hero.CurrentVelocity;
        if (!isYoltInRange && time <= targetTime)
        {
            isYoltInRange = true;

            // After a fall the rows behind the checkpoint come back too, and what lies there is no danger any more.
            if (time >= -Time.DeltaTime)
            {
                Play();
            }
        }

        // Silent while the hero is damaged, and quieter in slow motion. Any volume set elsewhere
        // is overwritten here.
        _audioSource.Volume = hero.PlayerState == PlayerController.eState.Damaged ? 0 : Time.Scale;
    }
}
