namespace Zimbler.Level;

/// <summary>One kind of pickup. The exact class is the kind, so each has a subclass of its own.</summary>
public abstract class QzPickupDefinition : Asset
{
    /// <summary>For kinds that are counted: the name of their <see cref="eCollectableStoreType"/>.</summary>
    public new string Name = "";

    /// <summary>Half the size of the box around the hero in which it is collected.</summary>
    public Vector3 m_Size = new(0.65f, 1.5f, 1.5f);

    public QzPickupDefinitionUpgradeBase[] upgradeLevel = [];

    /// <summary>A plain collectable: no loop of sound or particles, even with a duration.</summary>
    public bool m_Collect;

    /// <summary>Another one adds its duration to a running effect, in place of restarting it.</summary>
    public bool m_AddTime;

    /// <summary>The sound rises on quick repeats.</summary>
    public bool m_PitchChange;

    public AudioPoolClip m_AudioOnPickedUp = new();
    public AudioPoolClip m_AudioLoop = new();
    public SceneObject? m_EffectOnPickedUp;
    public SceneObject? m_EffectLooping;

    /// <summary>In real seconds.</summary>
    public float LastPickupTime { get; set; }

    public float Pitch { get; set; }

    /// <summary>At every collection. What it starts here, a kind with a duration ends in <see cref="OnEffectEnd"/>.</summary>
    public virtual void OnPickup(bool playEffect)
    {
    }

    /// <summary>The time is up, or the run is: a fall, a restart and the way home end every effect.</summary>
    public virtual void OnEffectEnd()
    {
    }

    public QzPickupDefinitionUpgradeBase GetCurrentUpgradeLevel() => GetUpgradeLevelAt(QzPickupManager.Current?.GetPickupUpgrade(GetType()) ?? 0);

    public QzPickupDefinitionUpgradeBase GetUpgradeLevelAt(int level)
    {
        DebugUtil.Assert(level >= 0 && level < upgradeLevel.Length);
        return upgradeLevel[level];
    }

    /// <summary>Shifts the durations of all levels alike.</summary>
    public void SetDurationFromBase(float newBase)
    {
        float shift = newBase - GetUpgradeLevelAt(0).m_Duration;
        Array.ForEach(upgradeLevel, level => level.m_Duration += shift);
    }
}
