namespace Zimbler.Level;

// The timed effects that collected pickups start: at most one of each kind.
public sealed partial class QzPickupManager
{
    private readonly List<QzActivePickup> _activePickups = new(16);

    public delegate void QzPickupStateChangedDelegate(QzActivePickup effect, bool active);

    /// <summary>An effect has finished; with a cooldown that is twice.</summary>
    public event Action<QzActivePickup>? PickupComplete;

    /// <summary>An effect is gone.</summary>
    public event Action<QzActivePickup>? PickupCooldownComplete;

    public event QzPickupStateChangedDelegate? OnPickupStateChanged;

    /// <summary>Starts the kind's effect, or refreshes the running one.</summary>
    public QzActivePickup ActivatePickup(QzPickupData data)
    {
        QzPickupDefinition definition = data.DataReference;
        QzPickupDefinitionUpgradeBase level = definition.GetCurrentUpgradeLevel();
        QzActivePickup? effect = GetActivePickup(definition.GetType());
        if (effect == null)
        {
            effect = data.Effect ??= new QzActivePickup(this, data);
            effect.Begin(level.m_Duration, level.m_CoolDown);
            _activePickups.Add(effect);
        }
        else if (definition.m_AddTime)
        {
            effect.AddTime(level.m_Duration);
        }
        else
        {
            effect.Reset(level.m_Duration);
        }

        OnPickupStateChanged?.Invoke(effect, true);
        return effect;
    }

    public QzActivePickup? GetActivePickup(Type kind) => GetPickup(kind)?.Effect is { } effect && _activePickups.Contains(effect) ? effect : null;

    public bool HasActivePickup(Type kind) => GetActivePickup(kind) != null;

    public void PausePickups(bool paused) => _activePickups.ForEach(effect => effect.Pause(paused));

    public void PausePickup(Type kind, bool paused) => GetActivePickup(kind)?.Pause(paused);

    public bool PickupPaused(Type kind) => GetActivePickup(kind) is { IsPaused: true };

    /// <summary>Ends every effect at once.</summary>
    public void ClearPickups()
    {
        while (_activePickups is [.., var effect])
        {
            effect.StopCooldown();
            effect.Destroy();
            CleanupPickup(effect);
        }
    }

    public void NotifyPickupComplete(QzActivePickup effect) => PickupComplete?.Invoke(effect);

    public void CleanupPickup(QzActivePickup effect)
    {
        OnPickupStateChanged?.Invoke(effect, false);
        PickupCooldownComplete?.Invoke(effect);
        _activePickups.Remove(effect);
    }

    private void UpdateEffects()
    {
        for (int i = _activePickups.Count - 1; i >= 0; i--)
        {
            if (!_activePickups[i].Update())
            {
                CleanupPickup(_activePickups[i]);
            }
        }
    }
}
