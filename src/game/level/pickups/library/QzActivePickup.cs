namespace Zimbler.Level;

/// <summary>
/// What follows the collection of one kind: its sound and particles and, with a duration, a loop of both until the time is up.
/// Each kind has one, which is used again, so that a coin allocates nothing.
/// </summary>
public sealed class QzActivePickup(QzPickupManager manager, QzPickupData data)
{
    private const float PitchStep = 0.01f;
    private const float HighestPitch = 1.2f;
    private const float QuickRepeatSeconds = 1f;
    private const float FadeSeconds = 1f;

    private readonly QzPickupDefinition _pickupDef = data.DataReference;
    private AudioSource? m_SoundEffect;
    private int m_HeldPlay;
    private ParticleSystem? m_EffectLooping;
    private float m_Cooldown;
    private float m_Volume;
    private bool m_IsOn;

    /// <summary>After each update that it outlives.</summary>
    public event Action<QzActivePickup>? OnUpdate;

    public event Action<QzActivePickup>? OnTimeEnd;

    public event Action<QzActivePickup>? OnFinish;

    public event Action<QzActivePickup>? OnDestroy;

    /// <summary>The most time that it has had left.</summary>
    public float Duration { get; private set; }

    public float TimeLeft { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>The pickup that was collected last.</summary>
    public QzPickupModel? ParentObject { get; set; }

    public QzPickupDefinition GetPickupDefinition => _pickupDef;

    public Type GetPickupType => _pickupDef.GetType();

    /// <summary>The source is the pool's, which may have given it to another sound since.</summary>
    private AudioSource? HeldSource => m_SoundEffect != null && m_SoundEffect.PlayCount == m_HeldPlay ? m_SoundEffect : null;

    public bool IsTypeOf(Type kind) => GetPickupType == kind;

    public void OnPickup(QzPickupModel? model, bool playEffect)
    {
        ParentObject = model;
        m_IsOn = TimeLeft > 0f;
        AudioSource? source = playEffect ? PlaySound() : null;
        if (playEffect && data.PickupEffect != null)
        {
            data.PickupEffect.Stop();
            data.PickupEffect.SceneObject.SetActive(true);
            data.PickupEffect.Play();
        }

        if (_pickupDef.m_Collect || _pickupDef.GetCurrentUpgradeLevel().m_Duration <= 0f)
        {
            return;
        }

        if (_pickupDef.m_AudioLoop.m_Clip != null && source != null)
        {
            // The loop of the pickup before would go on for ever.
            HeldSource?.Stop();
            Hold(source);
        }

        m_EffectLooping = data.PickupLoopingEffect;
        m_EffectLooping?.Play();
    }

    /// <summary>False when it is over.</summary>
    public bool Update()
    {
        if (TimeLeft > 0f)
        {
            TimeLeft -= IsPaused ? 0f : Time.DeltaTime;
            UpdateLoopSound();
            if (TimeLeft <= 0f)
            {
                return TimeEnd();
            }
        }
        else if (m_Cooldown <= 0f)
        {
            return false;
        }
        else if ((m_Cooldown -= Time.DeltaTime) <= 0f)
        {
            Destroy();
            return false;
        }

        OnUpdate?.Invoke(this);
        return true;
    }

    /// <summary>True when it stays for a cooldown.</summary>
    public bool TimeEnd()
    {
        if (m_Cooldown <= 0f)
        {
            OnTimeEnd?.Invoke(this);
            Destroy();
            return false;
        }

        TimeLeft = 0f;
        Finish();
        OnTimeEnd?.Invoke(this);
        return true;
    }

    public void Finish()
    {
        if (m_IsOn)
        {
            m_IsOn = false;
            _pickupDef.OnEffectEnd();
        }

        OnFinish?.Invoke(this);
        manager.NotifyPickupComplete(this);
        HeldSource?.Stop();
        m_SoundEffect = null;
        StopLoopingEffect();
    }

    public void Destroy()
    {
        Finish();
        OnDestroy?.Invoke(this);
        ClearEventListeners();
    }

    /// <summary>Stops the time, but not the cooldown.</summary>
    public void Pause(bool paused)
    {
        IsPaused = paused;
        if (paused)
        {
            HeldSource?.Pause();
            StopLoopingEffect();
        }
        else if (TimeLeft > 0f)
        {
            HeldSource?.Resume();
            m_EffectLooping?.Play();
        }
    }

    /// <summary>Lets it end at its next update, unless it is paused.</summary>
    public void End() => TimeLeft = Time.DeltaTime * 0.5f;

    public void Reset(float time) => TimeLeft = time;

    public void AddTime(float time)
    {
        TimeLeft += time;
        Duration = MathF.Max(Duration, TimeLeft);
    }

    public void ExtraTime(float fraction) => TimeLeft = MathF.Min(Duration, TimeLeft + Duration * fraction);

    public void StopCooldown() => m_Cooldown = 0f;

    public void ScaleCooldown(float factor) => m_Cooldown *= factor;

    public void ClearEventListeners()
    {
        OnUpdate = null;
        OnTimeEnd = null;
        OnFinish = null;
        OnDestroy = null;
    }

    internal void Begin(float time, float cooldown)
    {
        TimeLeft = time;
        Duration = time;
        m_Cooldown = cooldown;
        m_Volume = 1f;
        IsPaused = false;
        (m_SoundEffect, m_EffectLooping) = (null, null);
        ClearEventListeners();
    }

    private AudioSource? PlaySound()
    {
        AudioSource? source = _pickupDef.m_AudioOnPickedUp.PlayClip();
        if (_pickupDef.m_PitchChange && source != null)
        {
            bool quick = Time.RealSeconds - _pickupDef.LastPickupTime < QuickRepeatSeconds;
            source.Pitch = _pickupDef.Pitch = quick ? Maths.Clamp(_pickupDef.Pitch + PitchStep, 1f, HighestPitch) : 1f;
            _pickupDef.LastPickupTime = Time.RealSeconds;
        }

        return source;
    }

    private void Hold(AudioSource source) => (m_SoundEffect, m_HeldPlay) = (source, source.PlayCount);

    // The loop follows the pickup's own sound, and fades in the last second.
    private void UpdateLoopSound()
    {
        if (m_SoundEffect == null || IsPaused)
        {
            return;
        }

        AudioPoolClip loop = _pickupDef.m_AudioLoop;
        if (HeldSource is not { IsPlaying: true } and not { IsPaused: true }
            && AudioPoolManager.Instance.PlayClip(loop.m_Clip, loop.m_Volume, 1f, loop: true, HeldSource, m_SoundEffect.Group) is { } source)
        {
            m_Volume = loop.m_Volume;
            Hold(source);
        }

        m_Volume -= TimeLeft <= FadeSeconds ? Time.DeltaTime : 0f;
        HeldSource?.Volume = m_Volume * Time.Scale;
    }

    private void StopLoopingEffect()
    {
        if (m_EffectLooping != null)
        {
            m_EffectLooping.Stop();
            m_EffectLooping.Clear();
        }
    }
}
