/*
 * Tests timed events on clips, the storing of their actions, the chaining of animations, and
 * delayed splatters. Sequenced builds an object with a looping one-second clip and the given
 * events, and TriggerEar notes the triggers that reach it. The other tests add their own clips or
 * load real content, then run the clock and look at what is playing or showing.
 */
namespace Tests;

public sealed class SequencerTests : WorldTest
{
    [Fact]
    public void AnEventFiresInEveryRoundAndAnEndEventOnceWhenTheClipStops()
    {
        // The end event is addressed to Child but has m_Parent set, so it arrives at the same ear
        // as the first.
        SceneObject thing = Sequenced("""
            { "m_Time": 0.51, "m_Action": { "$type": "QzSequenceAction_Message", "m_Receiver": ".", "m_TriggerName": "half" } },
            { "m_End": true, "m_Action": { "$type": "QzSequenceAction_Message", "m_Receiver": "./Child", "m_Parent": true, "m_TriggerName": "end" } }
            """);
        var ear = thing.AddComponent<TriggerEar>();
        Run(0.45f);
        Assert.Empty(ear.Heard);
        // The clock now stands at 1.65 s, past 0.51 and 1.51, which makes two rounds of "half".
        Run(1.2f);
        thing.GetComponent<ClipPlayer>()!.Stop();
        // A further second shows that a stopped clip fires neither event again.
        Run(1f);
        Assert.Equal(["half", "half", "end"], ear.Heard);
    }

    [Fact]
    public void AStoredActionComesBackWithItsReceiver()
    {
        var player = Spawn<ClipPlayer>();
        var stored = new QzSequenceEvent { m_Action = new QzSequenceAction_Animation { m_Animation = player, m_TimeOffset = new FloatRange(0.25f, 0.5f) } };
        stored.Store();
        // Only the text and the receiver are carried over, so the action must be rebuilt from
        // these two alone.
        var loaded = new QzSequenceEvent { m_SerialisedData = stored.m_SerialisedData, m_Receiver = stored.m_Receiver };
        loaded.OnLoaded();

        var action = Assert.IsType<QzSequenceAction_Animation>(loaded.m_Action);
        Assert.Equal((player, new FloatRange(0.25f, 0.5f)), (action.m_Animation, action.m_TimeOffset));
    }

    [Fact]
    public void AStoredTextCanNameNoOtherClass() =>
        Assert.Throws<ContentException>(new QzSequenceEvent { m_SerialisedData = """{ "$type": "Wallet" }""" }.OnLoaded);

    [Fact]
    public void AClipIsPlayedAfterTheWayOutOfTheLastAndItsOwnWayIn()
    {
        // There is no Idle_In and no Run_Out, so those steps are left out and the order is
        // Idle_Out, Run_In, Run.
        string[] names = ["Idle", "Idle_Out", "Run_In", "Run"];
        var player = Spawn<ClipPlayer>();
        Array.ForEach(names, name => AddFile($"{name}.clip", """{ "Length": 1 }"""));
        player.Clips.AddRange(names.Select(name => Content.Load<AnimationClip>(name)!));
        var animation = new QzAnimation(player);
        animation.Play("Idle");
        animation.Play("Run");
        // Clips last 1 s each, so looking at 0.5, 1.5 and 2.5 s hits the middle of each one.
        Run(0.5f);
        foreach (string expected in names[1..])
        {
            // A queued clip plays under its name plus a suffix, so both names are asked for.
            // Assert.Single also rules out two clips at once.
            Assert.Equal(expected, Assert.Single(names, name => player.IsClipPlaying(name) || player.IsClipPlaying(name + ClipPlayer.QueuedSuffix)));
            Run(1f);
        }
    }

    [Fact]
    public void SplattersShowWithinTheirTimeUnlessTheyAreClearedFirst()
    {
        var splashes = Content.Load<SplashManager>("effects/splatter/manager")!.Copy();
        Step(5);
        int Showing(float afterSeconds)
        {
            Run(afterSeconds);
            List<Renderer> splatters = [];
            splashes.GetComponentsInChildren(splatters);
            return splatters.Count;
        }

        splashes.SplatterScatter(splashes.Transform, Colour.White, 3, 0.5f, 1f);
        // The two waits add up: at 0.45 s the earliest time of 0.5 s is not reached, at 1.05 s the
        // latest of 1 s is past.
        Assert.Equal((0, 3), (Showing(0.45f), Showing(0.6f)));
        splashes.SplatterScatter(splashes.Transform, Colour.White, 3, 0.5f, 1f);
        splashes.CLearAll();
        // Clearing must remove the three on show and also cancel the three still waiting, which
        // would have appeared within 1 s.
        Assert.Equal(0, Showing(1.1f));
    }

    private SceneObject Sequenced(string events) => MakeObject($$"""
        { "components": { "ClipPlayer": { "DefaultClip": { "Loop": true, "Length": 1 } }, "QzSequencer": { "m_Sequences": { "m_Events": [{{events}}] } } },
          "children": [{ "name": "Child" }] }
        """);

    private sealed class TriggerEar : Component
    {
        public List<string> Heard { get; } = [];

        [Callable]
        private void DoTrigger(string name) => Heard.Add(name);
    }
}
