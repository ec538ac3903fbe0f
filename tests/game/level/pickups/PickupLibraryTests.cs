/*
 * Tests the pickup manager without a level or a hero. The constructor builds it from JSON with a
 * single kind and writes its events into m_Heard, whose order the tests compare. Collect starts an
 * effect directly through OnPickup, while Register places a model for the manager to find on its
 * next step.
 */
namespace Tests;

/// <summary>The manager by itself, with one kind that lasts 2 s, or 5 s when upgraded, and cools down for 1 s.</summary>
public sealed class PickupLibraryTests : WorldTest
{
    private readonly QzPickupManager m_Manager;
    private readonly QzPickupDefinition m_Kind;
    private readonly List<string> m_Heard = [];

    public PickupLibraryTests()
    {
        Spawn<AudioPoolManager>();
        m_Manager = MakeObject("""
            { "components": {
              "ServiceLocator": { "_services": { "type": "QzPickupManager", "service": "." } },
              "QzPickupManager": { "_pickups": { "CollectionOrigin": ".", "DataReference": {
                "$type": "PickupStarSpeck", "Name": "Speck", "m_Size": [1, 2, 3], "m_PitchChange": true,
                "upgradeLevel": [{ "m_Duration": 2, "m_CoolDown": 1 }, { "m_Duration": 5 }],
                "m_AudioOnPickedUp": { "m_Clip": "ui/sounds/click" }, "m_AudioLoop": { "m_Clip": "ui/sounds/tick" } } } } } }
            """).GetComponent<QzPickupManager>()!;
        m_Kind = m_Manager.FindPickupFromTag("Speck")!.DataReference;
        m_Manager.PickupComplete += _ => m_Heard.Add("finished");
        m_Manager.OnPickupStateChanged += (_, active) => m_Heard.Add(active ? "on" : "off");
        Step();
    }

    /// <summary>
    /// The size [1, 2, 3] reaches that far to either side of the centre: 0.9, -1.9 and 2.9 are
    /// inside, while 1.1, 2.1 and -3.1 each miss on one axis.
    /// </summary>
    [Theory]
    [InlineData(0.9f, -1.9f, 2.9f, true)]
    [InlineData(1.1f, 0f, 0f, false)]
    [InlineData(0f, 2.1f, 0f, false)]
    [InlineData(0f, 0f, -3.1f, false)]
    public void OnlyWhatIsInTheBoxIsCollected(float x, float y, float z, bool collected)
    {
        QzPickupModel model = Register(m_Kind, new Vector3(x, y, z));
        Step();

        Assert.Equal(collected, model.PickedUp);
    }

    [Fact]
    public void AKindWithoutACollectionOriginIsReportedOnceAndHoldsUpNoOther()
    {
        // The unknown kind is registered first, so the known one is collected only if the manager
        // carries on past it. Three steps would give three reports if it did not remember.
        Register(new PickupCoin(), Vector3.Zero);
        QzPickupModel known = Register(m_Kind, Vector3.Zero);
        Step(3);

        Assert.True(known.PickedUp);
        Assert.Equal(1, ExpectError("no collection origin"));
        ExpectError("Expected Collection origin");
    }

    [Fact]
    public void AnEffectLoopsItsSoundFinishesAndLeavesAfterItsCooldown()
    {
        Collect();
        Run(1.9f);
        Assert.Contains(Audio.Voices.ToArray(), voice => voice.Loops && voice.Clip == m_Kind.m_AudioLoop.m_Clip);
        Assert.Equal(["on"], m_Heard);

        // At 2.1 s the 2 s effect is over and its loop silent, but the kind stays active through
        // the 1 s cooldown. At 3.1 s it is gone. PickupComplete is heard twice on this way, but
        // once when an effect is cleared.
        Run(0.2f);
        Assert.DoesNotContain(Audio.Voices.ToArray(), voice => voice.Loops);
        Assert.True(m_Manager.HasActivePickup(m_Kind.GetType()));

        Run(1f);
        Assert.Equal(["on", "finished", "finished", "off"], m_Heard);
        Assert.False(m_Manager.HasActivePickup(m_Kind.GetType()));
    }

    /// <summary>
    /// After 0.5 s, 1.5 s of the 2 s are left. Restarting gives 2 again, adding gives 1.5 + 2 =
    /// 3.5, and Duration follows. The same effect object goes on, so there must still be one loop.
    /// </summary>
    [Theory]
    [InlineData(false, 2f, 2f)]
    [InlineData(true, 3.5f, 3.5f)]
    public void ASecondPickupRestartsTheTimeOrAddsToIt(bool addTime, float left, float duration)
    {
        m_Kind.m_AddTime = addTime;
        QzActivePickup effect = Collect();
        Run(0.5f);

        Assert.Same(effect, Collect());
        Assert.Equal(left, effect.TimeLeft, 0.01f);
        Assert.Equal(duration, effect.Duration, 0.01f);
        Run(1f);
        Assert.Single(Audio.Voices.ToArray(), voice => voice.Loops);
    }

    [Fact]
    public void APausedEffectNeitherRunsOutNorCanBeEndedButIsCleared()
    {
        QzActivePickup effect = Collect();
        m_Manager.PausePickups(true);
        effect.End();
        // Four seconds exceed duration and cooldown together (3 s), so only the pause can have
        // held the effect.
        Run(4f);
        Assert.Equal(["on"], m_Heard);

        m_Manager.ClearPickups();
        Assert.Equal(["on", "finished", "off"], m_Heard);
        Assert.False(Collect().IsPaused);
    }

    [Fact]
    public void AStoredUpgradeHoldsFromTheNextPreparation()
    {
        Assert.Equal(2f, m_Kind.GetCurrentUpgradeLevel().m_Duration);
        // The stored number is an index into upgradeLevel: 1 selects the 5 s entry, but only once
        // PreparePickups has run.
        Preferences.SetInt("Upgrade_Speck", 1);
        Assert.Equal(2f, m_Kind.GetCurrentUpgradeLevel().m_Duration);

        m_Manager.PreparePickups();
        Assert.Equal(5f, Collect().TimeLeft);
    }

    [Fact]
    public void QuickRepeatsClimbInPitchUpToALimit()
    {
        Collect();
        Collect();
        Assert.Equal(1.01f, m_Kind.Pitch, 1e-4f);
        // Each quick repeat adds 0.01, so 30 more would reach 1.31 without the limit of 1.2. A gap
        // of 0.2 s keeps the climb going, and one of 1.1 s starts it over at 1.
        for (int i = 0; i < 30; i++)
        {
            Run(0.2f);
            Collect();
        }

        Assert.Equal(1.2f, m_Kind.Pitch);
        Run(1.1f);
        Collect();
        Assert.Equal(1f, m_Kind.Pitch);
    }

    private QzActivePickup Collect() => m_Manager.OnPickup(null, m_Kind.GetType(), playEffect: true)!;

    private QzPickupModel Register(QzPickupDefinition kind, Vector3 place)
    {
        QzPickupModel model = Spawn<QzPickupModel>();
        (model.ModelType, model.Transform.Position) = (kind, place);
        m_Manager.CollectionRegisterPickup(model);
        return model;
    }
}
