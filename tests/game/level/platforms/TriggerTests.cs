/*
 * Checks when triggers fire and what their receivers then do. Make builds a trigger with a child
 * "Ear" that notes every name it is told, and below it a "Lobe"; tests add receivers and fields as
 * JSON and then read what was heard or switched. Receivers for clips and the random trigger are
 * driven directly, without Make.
 */
namespace Tests;

public sealed class TriggerTests : WorldTest
{
    /// <summary>
    /// This receiver sends its message to the ear, so one entry in Heard stands for one firing.
    /// </summary>
    private const string Tell = """{ "m_Receiver": "./Ear", "m_Message": true }""";

    /// <summary>A word is an entry by an object of that name, a trigger after "!", or "reset".</summary>
    [Theory]
    [InlineData("", "Hero Hero", 1)]
    [InlineData("", "Sweeper !Landing", 0)]
    [InlineData("", "Hero reset !", 2)]
    [InlineData(""" "m_NoReset": true, """, "Hero reset Hero", 1)]
    [InlineData(""" "m_MultiTrigger": true, """, "Hero Hero Hero", 3)]
    [InlineData(""" "m_TriggerCount": 3, """, "Hero Hero", 0)]
    [InlineData(""" "m_TriggerCount": 3, """, "Hero Hero Hero reset Hero", 2)]
    [InlineData(""" "m_TriggerName": "Death", """, "Hero !", 0)]
    [InlineData(""" "m_TriggerName": "Death", """, "!Death", 1)]
    public void ATriggerFiresAsOftenAsItShould(string fields, string calls, int times)
    {
        (TriggerEvent trigger, TriggerEar ear) = Make(Tell, fields);

        // In the longest case with a count of 3, the third entry fires, and after the reset a
        // single one is enough: the reset allows another firing but does not set the count back,
        // which would give 1 instead of 2.
        foreach (string call in calls.Split(' '))
        {
            (string message, object? argument) = call switch
            {
                "reset" => ("ResetTriggers", null),
                ['!', .. var name] => ("DoTrigger", name),
                _ => (Physics.TriggerEntered, (object?)Spawn<BoxCollider>(call)),
            };
            // The words go in as messages, the way the engine would deliver them; an entry brings
            // a new collider that bears the word as its name.
            trigger.SceneObject.SendMessage(message, argument);
        }

        Assert.Equal(times, ear.Heard.Count);
    }

    [Fact]
    public void ReceiversActInOrderAndDelayedOnesAfterTheirScaledSeconds()
    {
        (TriggerEvent trigger, TriggerEar ear) = Make("""
            { "m_Receiver": "./Ear", "m_Message": true, "m_TriggerName": "late", "m_Delay": 0.5 },
            { "m_Receiver": "./Ear/Lobe", "m_Message": true, "m_TriggerName": "parent", "m_Parent": true },
            { "m_Receiver": "./Ear", "m_Message": true, "m_TriggerName": "disabled", "m_Disabled": true }, null,
            { "m_Receiver": ".", "m_Message": true, "m_TriggerName": "not below" },
            { "m_Receiver": ".", "m_Message": true, "m_TriggerName": "below", "m_Broadcast": true }
            """);
        // At half speed the delay of 0.5 takes one real second: 0.45 scaled seconds have passed at
        // the first check and 0.55 at the second.
        Time.Scale = 0.5f;

        trigger.DoTrigger("");
        Run(0.9f);
        // "parent" arrives because the Lobe's parent is the ear. "not below" goes to the trigger's
        // own object, which has no ear, while the broadcast also reaches the children. The
        // disabled receiver and the null entry are passed over.
        Assert.Equal(["parent", "below"], ear.Heard);

        Run(0.2f);
        Assert.Equal(["parent", "below", "late"], ear.Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AResetUndoesTheSwitching(bool enable)
    {
        (TriggerEvent trigger, TriggerEar ear) = Make("""{ "m_Receiver": "./Ear", "m_Activate": true }""");
        trigger.m_Receivers[0]!.m_Enable = enable;

        // The reset comes before any firing and still puts the ear into the opposite state, so
        // that the trigger has something to change.
        trigger.ResetTriggers();
        Assert.Equal(!enable, ear.SceneObject.ActiveSelf);

        trigger.DoTrigger("");
        Assert.Equal(enable, ear.SceneObject.ActiveSelf);
    }

    [Fact]
    public void AClipThatIsTheCurrentOneIsNotStartedAgain()
    {
        AddFile("wave.clip", """{ "Length": 1 }""");
        AddFile("bow.clip", """{ "Length": 1 }""");
        ClipPlayer player = MakeObject<ClipPlayer>(""" "PlayOnEnable": false, "Clips": ["wave", "bow"] """);
        void Play(string clip) => new TriggerReceiver { m_Receiver = player.SceneObject, m_Animation = true, m_AnimationClipName = clip }.DoTrigger();
        Play("wave");
        // No time runs in this test, so 0.1 serves as a mark: a fresh start would set it back to
        // 0.
        player["wave"]!.Time = 0.1f;

        Play("wave");
        Assert.Equal(0.1f, player["wave"]!.Time);

        Play("bow");
        // After another clip has played, "wave" is no longer the current one and starts from the
        // beginning.
        Play("wave");
        Assert.Equal((true, 0f), (player.IsClipPlaying("wave"), player["wave"]!.Time));
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(5, 3)]
    public void ARandomTriggerTellsNoneTwice(int count, int told)
    {
        TriggerEar[] ears = [Spawn<TriggerEar>(), Spawn<TriggerEar>(), Spawn<TriggerEar>()];
        TriggerRandom random = Spawn<TriggerRandom>();
        (random.m_TriggerObjects, random.m_RandomCount) = ([.. ears.Select(ear => ear.SceneObject)], count);

        random.DoTrigger("Drop");

        // The pattern fits only an ear with exactly one entry, so one told twice would not count.
        // Asking for 5 out of three objects tells each of them once.
        Assert.Equal(told, ears.Count(ear => ear.Heard is ["Drop"]));
    }

    private (TriggerEvent, TriggerEar) Make(string receivers, string fields = "")
    {
        // The fields are put straight before "m_Receivers", so a text that is not empty must end
        // with a comma.
        SceneObject made = MakeObject($$"""
            { "components": { "TriggerEvent": { {{fields}} "m_Receivers": [{{receivers}}] } },
              "children": [{ "name": "Ear", "components": { "TriggerEar": {} }, "children": [{ "name": "Lobe" }] }] }
            """);
        return (made.GetComponent<TriggerEvent>()!, made.GetComponentInChildren<TriggerEar>()!);
    }
}
