namespace Zimbler.Level;

/// <summary>
/// A pickup of this game: it can be collected while its object is on, and switches it off when it is. A kind whose definition says
/// all that it does needs no model class of its own.
/// </summary>
public class LevelPickup : QzPickupModel
{
    /// <summary>Optional, and left out at low quality.</summary>
    [Authored] private SceneObject? _shadow;

    /// <summary>Optional. It swells as the camera nears.</summary>
    [Authored] private Transform? m_GlowScale;

    private QzPickupManager? m_Manager;
    private bool m_Returned = true;

    public override bool CanPickup => !m_Returned;

    protected static GameController Game => GameController.Instance;

    protected static LevelField? LevelInPlay => GeneratedTrackManager.Instance == null ? null : GeneratedTrackManager.Instance.CurrentLevelField;

    protected virtual bool HidesWhenCollected => true;

    public override void OnPickup()
    {
        base.OnPickup();
        Return();
    }

    public override void OnPickupUpdate()
    {
        if (m_GlowScale != null && MainCamera.Instance != null)
        {
            float ahead = Transform.Position.Z - MainCamera.Instance.DefaultCamera.Transform.Position.Z;
            var scale = new Vector3(Maths.Lerp(1.5f, 0.25f, (ahead - 20f) / 30f));
            if (scale != m_GlowScale.LocalScale)
            {
                m_GlowScale.LocalScale = scale;
            }
        }
    }

    public void Return()
    {
        if (!m_Returned)
        {
            m_Returned = true;
            SceneObject.SetActive(!HidesWhenCollected);
        }
    }

    /// <summary>Puts another model in place of whatever is below the parent.</summary>
    protected static void Wear(SceneObject? model, Transform parent)
    {
        Generic.DestroyChildren(parent);
        LevelHelpers.CopyBelow(model, parent);
    }

    /// <summary>The sound belongs to the kind, so this sets it for the next one that is collected.</summary>
    protected void SetSound(AudioClip? clip, AudioMixerGroup? group, float volume, float pitch)
    {
        AudioPoolClip sound = ModelType.m_AudioOnPickedUp;
        sound.m_Clip = clip;
        sound.m_AudioMixerGroup = group;
        sound.m_Volume = volume;
        sound.m_Pitch = pitch;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        m_Manager = QzPickupManager.Current;
        m_Manager?.CollectionRegisterPickup(this);
        m_Returned = false;
        if (_shadow != null)
        {
            _shadow.SetActive(Quality.Level != Quality.Low);
        }
    }

    protected override void OnDisable()
    {
        m_Returned = true;
        m_Manager?.CollectionReleasePickup(this);
    }
}
