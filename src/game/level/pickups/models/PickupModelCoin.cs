namespace Zimbler.Level;

/// <summary>
/// A coin. While its set is being collected in order it looks musical, and the one to take next stands out; in the music event
/// each of those three looks has another.
/// </summary>
public sealed class PickupModelCoin : GroupablePickup
{
    [Authored] private SceneObject? m_CoinCatch;
    [Authored] private SceneObject m_RegularCoin = null!;
    [Authored] private SceneObject m_MusicalCoin = null!;
    [Authored] private SceneObject m_SequenceCoin = null!;
    [Authored] private SceneObject m_FirstMusicalCoinEffects = null!;
    [Authored] private SceneObject m_EventRegularCoin = null!;
    [Authored] private SceneObject m_EventMusicalCoin = null!;
    [Authored] private SceneObject m_EventSequenceCoin = null!;
    [Authored] private SceneObject m_EventFirstMusicalCoinEffects = null!;

    private CoinSoundManager? m_SoundManager;
    private bool m_IsSequenceCoin;

    /// <summary>The music event, while it runs and this level is no other event's.</summary>
    private static EventBase? MusicEvent => EventManager.Counting<B01Event>(EventID.B01);

    private static bool HasEventLook => Game != null && (Game.EventLevel == EventID.B01 || MusicEvent != null);

    public override void OnPickup()
    {
        for (int i = 0; i < Game.TimesACoinCounts; i++)
        {
            QuestManager.LevelQuestLog.LogCollectPickup(QuestCollectXPickups.ePickupType.Coin);
        }

        Game.Collect(this);
        EffectPool.Play(m_CoinCatch, Transform.Position);
        m_FirstMusicalCoinEffects.SetActive(false);
        m_EventFirstMusicalCoinEffects.SetActive(false);
        base.OnPickup();
    }

    public override Vector3 GetPosition() => m_RegularCoin.Transform.Position;

    public override void OnPickupOrdered(bool inOrder) => m_SoundManager?.OnPickUp(this, inOrder);

    public override void OnSetGroupActive(bool active)
    {
        SetIfMusical(active);

        // A broken set must not go on calling the player to its start.
        m_FirstMusicalCoinEffects.SetActive(false);
        m_EventFirstMusicalCoinEffects.SetActive(false);
    }

    public override void OnPickupGroupComplete()
    {
        for (int i = 0; i < Game.TimesACoinCounts; i++)
        {
            QuestManager.LevelQuestLog.LogCollectCoinSet();
        }

        Game.Collect(eCollectableStoreType.CoinSet);
        if (MusicEvent is { } musicEvent)
        {
            Game.HUDShowEventToast(musicEvent);
        }
    }

    /// <summary>Takes effect with the next <see cref="SetIfMusical"/>.</summary>
    public void SetNextCoin() => m_IsSequenceCoin = true;

    public void SetFirstCoin()
    {
        SetNextCoin();
        SetIfMusical(true);
    }

    public void SetIfMusical(bool musical)
    {
        bool inEvent = HasEventLook;
        m_RegularCoin.SetActive(!inEvent && !musical);
        m_MusicalCoin.SetActive(!inEvent && musical && !m_IsSequenceCoin);
        m_SequenceCoin.SetActive(!inEvent && musical && m_IsSequenceCoin);
        m_EventRegularCoin.SetActive(inEvent && !musical);
        m_EventMusicalCoin.SetActive(inEvent && musical && !m_IsSequenceCoin);
        m_EventSequenceCoin.SetActive(inEvent && musical && m_IsSequenceCoin);
    }

    public void SetupSpinner(SceneObject look) => look.GetComponent<UniformSpinner>()?.RotationOffset = PickupRotation.PhaseOf(Transform);

    protected override void OnCreate()
    {
        m_SoundManager = QzPickupManager.Current?.GetComponent<CoinSoundManager>();
        EffectPool.Prepare(m_CoinCatch);

        // A clip is bound when it is first asked for, which allocates: better now than in the middle of a set.
        _ = m_SequenceCoin.GetComponent<ClipPlayer>()?.MainState;
        _ = m_EventSequenceCoin.GetComponent<ClipPlayer>()?.MainState;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        SetupSpinner(m_RegularCoin);
        SetupSpinner(m_EventRegularCoin);
        SetupSpinner(m_MusicalCoin);
        SetupSpinner(m_EventMusicalCoin);
    }

    protected override void OnStart()
    {
        if (GroupIdx == 0)
        {
            (HasEventLook ? m_EventFirstMusicalCoinEffects : m_FirstMusicalCoinEffects).SetActive(true);
            SetFirstCoin();
        }
        else
        {
            SetIfMusical(false);
        }
    }
}
