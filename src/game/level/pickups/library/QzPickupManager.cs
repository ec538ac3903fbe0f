namespace Zimbler.Level;

/// <summary>Collects the pickups that come into a box around the hero. No physics takes part: the boxes are tested once a frame.</summary>
public sealed partial class QzPickupManager : Component
{
    private readonly List<QzPickupModel> m_ActiveCollection = new(256);
    private readonly List<QzPickupModel> m_PendingRegister = new(64);
    private readonly List<QzPickupModel> m_PendingRelease = new(64);
    private readonly Dictionary<Type, int> m_Upgrades = [];

    /// <summary>Grows by each kind that is met. A kind only has to be authored here if it has a collection origin of its own.</summary>
    [Authored] private List<QzPickupData> _pickups = [];

    /// <summary>For all other kinds.</summary>
    [Authored] private Transform? m_CollectionOrigin;

    [Authored] private Vector3 m_PickupEffectOffset;

    /// <summary>The effects of a pickup play here, not where it lay.</summary>
    [Authored] private Transform? _attachParticlesTo;

    private bool m_IsUpdatingPickups;

    /// <summary>Nothing outside the scene of play.</summary>
    public static QzPickupManager? Current => ServiceLocator.Instance == null ? null : ServiceLocator.Instance.GetService<QzPickupManager>();

    /// <summary>In no particular order.</summary>
    public IReadOnlyList<QzPickupModel> Registered => m_ActiveCollection;

    public QzPickupData? GetPickup(Type kind)
    {
        foreach (QzPickupData entry in _pickups)
        {
            if (entry.DataReference.GetType() == kind)
            {
                return entry;
            }
        }

        return null;
    }

    public QzPickupData? FindPickupFromTag(string name) => _pickups.Find(entry => entry.DataReference.Name == name);

    /// <summary>Pickups are tested in the order in which they have registered.</summary>
    public void CollectionRegisterPickup(QzPickupModel model)
    {
        if (m_IsUpdatingPickups)
        {
            m_PendingRegister.Add(model);
        }
        else
        {
            m_ActiveCollection.Insert(0, model);
        }
    }

    public void CollectionReleasePickup(QzPickupModel model)
    {
        if (m_IsUpdatingPickups)
        {
            m_PendingRelease.Add(model);
        }
        else
        {
            m_ActiveCollection.Remove(model);
        }
    }

    /// <summary>Collects a pickup. Without a model it only gives what the kind gives.</summary>
    public QzActivePickup? OnPickup(QzPickupModel? model, Type kind, bool playEffect)
    {
        if (GetPickup(kind) is not { } entry)
        {
            return null;
        }

        entry.DataReference.OnPickup(playEffect);
        QzActivePickup effect = ActivatePickup(entry);
        effect.OnPickup(model, playEffect);
        if (model != null)
        {
            model.OnPickup();
        }

        return effect;
    }

    /// <summary>Gets all kinds of the theme ready for a run, and reads every upgrade level anew.</summary>
    public void PreparePickups()
    {
        foreach (CollectableDetails record in ThemeManager.Instance.CollectableDetails)
        {
            if (record.m_ObjectTemplate != null && record.m_ObjectTemplate.GetComponent<QzPickupModel>() is { ModelType: { } kind })
            {
                EntryOf(kind);
            }
        }

        m_Upgrades.Clear();
        foreach ((int index, QzPickupData entry) in _pickups.Index())
        {
            if (entry.CollectionOrigin == null)
            {
                Logger.Error($"Expected Collection origin to be non-null for pickup at index: {index}", this);
            }

            m_Upgrades.Add(entry.DataReference.GetType(), GetUpgradeLevelFromStorage(entry));
        }
    }

    public int GetUpgradeLevelFromStorage(QzPickupData data) => Preferences.GetInt($"Upgrade_{data.DataReference.Name}");

    public int GetPickupUpgrade(Type kind)
    {
        if (m_Upgrades.Count == 0)
        {
            PreparePickups();
        }

        return m_Upgrades.GetValueOrDefault(kind);
    }

    protected override void OnStart() => _pickups.ForEach(MakeEffects);

    protected override void OnFrame() => UpdatePickups();

    private QzPickupData EntryOf(QzPickupDefinition kind)
    {
        if (GetPickup(kind.GetType()) is { } known)
        {
            return known;
        }

        var entry = new QzPickupData { DataReference = kind, CollectionOrigin = m_CollectionOrigin };
        _pickups.Add(entry);
        MakeEffects(entry);
        return entry;
    }

    private void MakeEffects(QzPickupData entry)
    {
        entry.PickupEffect = MakeEffect(entry.DataReference.m_EffectOnPickedUp, m_PickupEffectOffset);
        entry.PickupLoopingEffect = MakeEffect(entry.DataReference.m_EffectLooping, Vector3.Zero);
    }

    private ParticleSystem? MakeEffect(SceneObject? template, Vector3 offset)
    {
        SceneObject? instance = LevelHelpers.CopyBelow(template, _attachParticlesTo != null ? _attachParticlesTo : Transform);
        ParticleSystem? effect = instance?.GetComponentInChildren<ParticleSystem>();
        effect?.Transform.Position += offset;
        return effect;
    }

    // A collection hides objects and shows others, so what they ask for meanwhile waits until the walk is over.
    private void UpdatePickups()
    {
        m_IsUpdatingPickups = true;
        try
        {
            UpdateEffects();
            UpdateCollection();
        }
        finally
        {
            m_IsUpdatingPickups = false;
            foreach (QzPickupModel model in m_PendingRelease)
            {
                CollectionReleasePickup(model);
            }

            foreach (QzPickupModel model in m_PendingRegister)
            {
                CollectionRegisterPickup(model);
            }

            m_PendingRelease.Clear();
            m_PendingRegister.Clear();
        }
    }

    private void UpdateCollection()
    {
        for (int i = m_ActiveCollection.Count - 1; i >= 0; i--)
        {
            QzPickupModel model = m_ActiveCollection[i];
            if (model == null)
            {
                Logger.Info("[Pickups] Removed destroyed 'static' pickup");
                m_ActiveCollection.RemoveAt(i);
            }
            else if (model.CanPickup && IsInReach(model))
            {
                OnPickup(model, model.ModelType.GetType(), playEffect: true);
            }
            else
            {
                model.OnPickupUpdate();
            }
        }
    }

    private bool IsInReach(QzPickupModel model)
    {
        QzPickupData? entry = model.ModelType == null ? null : EntryOf(model.ModelType);
        if (entry == null || entry.CollectionOrigin == null)
        {
            Logger.ErrorOnce($"[QzPickupManager] {model.Name} has no kind, or its kind no collection origin.", model);
            return false;
        }

        return new Bounds(entry.CollectionOrigin.Position, entry.DataReference.m_Size).Contains(model.Transform.Position);
    }
}
