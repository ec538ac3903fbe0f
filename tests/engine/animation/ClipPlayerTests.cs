namespace Tests;

public sealed class ClipPlayerTests : WorldTest
{
    private const string TwoEvents =
        """ "Length": 1, "Events": [{"Time": 0.5, "Method": "Hear", "Text": "b"}, {"Method": "Hear", "Text": "a"}] """;

    private readonly AnimationProbe m_Probe;
    private readonly ClipPlayer m_Player;

    public ClipPlayerTests()
    {
        m_Probe = Spawn<AnimationProbe>();
        m_Player = m_Probe.SceneObject.AddComponent<ClipPlayer>();
    }

    [Theory]
    [InlineData("0: 0 | 1 linear: 8", 2f)]
    [InlineData("0: 0 | 1: 8", 1.25f)]
    [InlineData("0: 0 | 1 in: 8", 0.5f)]
    [InlineData("0: 0 | 1 out: 8", 4.625f)]
    [InlineData("0: 3 | 1 step: 8", 3f)]
    [InlineData("0.5: 3 | 1: 8", 3f)]
    [InlineData("0: 0 | 0.1: 5 | 0.4: 5 | 1: 90", 5f)]
    [InlineData("0: 0 | 0.2: 2 | 0.4: 4 | 1: 10", 2.5f)]
    public void KeysAreReachedByTheirEase(string keys, float afterAQuarter)
    {
        Play("A", $$""" "Tracks": {":AnimationProbe.Number": "{{keys}}"} """);
        Run(0.25f, 0.05f);
        Assert.Equal(afterAQuarter, m_Probe.Number, 0.001f);
    }

    [Fact]
    public void TracksReachChildrenAndMembersOfAnyKind()
    {
        var child = Spawn<AnimationProbe>("Child", m_Probe.Transform);
        Play("A", """
            "Tracks": {
              "Child:position": "0: 0 | 1 linear: 2 4 6", "Child:scale": "0: 3", "Child:rotation": "0: 0 | 1 linear: 0 540 0",
              "Child:AnimationProbe.Colour": "0: #000000 | 1 linear: #FF000000", "Child:AnimationProbe.Enabled": "0: on | 0.4: off",
              "Child:AnimationProbe.Inner.Level(Shine)": "0: 7" }
            """);
        Run(0.5f, 0.0625f);

        Assert.Equal((new Vector3(1, 2, 3), new Vector3(3)), (child.Transform.LocalPosition, child.Transform.LocalScale));
        Assert.Equal(270f, child.Transform.EulerAngles.Y, 0.01f);
        Assert.Equal((new Colour(0.5f, 0, 0, 0.5f), false, 7f), (child.Colour, child.Enabled, child.Levels["Shine"]));
    }

    [Theory]
    [InlineData("Nobody:scale")]
    [InlineData(":AnimationProbe.Nothing")]
    [InlineData(":AnimationProbe.Heard")]
    public void ATrackWithoutTargetIsToldOnceAndTheOthersPlay(string target)
    {
        Play("A", $$""" "Tracks": {"{{target}}": "0: 1", ":AnimationProbe.Number": "0: 4 | 1: 4"} """);
        Step(3);
        Assert.Equal((1, 4f), (ExpectError(target), m_Probe.Number));
    }

    [Theory]
    [InlineData("0: 1 | 0: 2", "must rise")]
    [InlineData("0 wobbly: 1", "no ease")]
    [InlineData("0: tall", "not a number")]
    public void BadKeysAreReportedWithTheirFile(string keys, string problem)
    {
        Play("A", $$""" "Tracks": {":scale": "{{keys}}"} """);
        ExpectError(problem);
        Assert.Contains(Logged, entry => entry.Message.Contains("A.clip"));
    }

    [Fact]
    public void AHeldClipDoesNotSwitchOnAgainWhatSwitchedItselfOff()
    {
        var marker = Spawn<AnimationProbe>("Marker", m_Probe.Transform);
        marker.SceneObject.SetActive(false);
        marker.SwitchesItselfOff = true;
        Play("A", """ "Length": 1, "Tracks": {"Marker:active": "0: off | 0.1: on"} """);
        Run(0.9f);
        Assert.Equal(["enabled"], marker.Heard);
    }

    [Fact]
    public void EventsFireInOrderOnceForEachPass()
    {
        Play("A", TwoEvents + """, "Loop": true""");
        m_Player["A"]!.Speed = 20f;
        Step(2, 0.0625f);
        Assert.Equal("ababab", string.Concat(m_Probe.Heard));
        Assert.Equal(2.5f, m_Player["A"]!.Time);
    }

    [Theory]
    [InlineData("destroy")]
    [InlineData("switch off")]
    [InlineData("stop")]
    public void AHandlerThatEndsTheClipSilencesTheNextEvent(string how)
    {
        Play("A", TwoEvents);
        m_Player["A"]!.Speed = 10f;
        m_Probe.WhenHeard = how switch
        {
            "destroy" => m_Probe.SceneObject.Destroy,
            "switch off" => () => m_Probe.SceneObject.SetActive(false),
            _ => () => m_Player.Stop(),
        };
        Step(2, 0.1f);
        Assert.Equal(["a"], m_Probe.Heard);
    }

    [Fact]
    public void AQueuedCopyFollowsAndDisappears()
    {
        Play("A", """ "Length": 0.5 """);
        m_Player.Queue("A");
        Run(0.4f);
        Assert.Equal((true, false), (m_Player.IsClipPlaying("A"), m_Player.IsClipPlaying("A - Queued Clone")));
        Run(0.3f);
        Assert.Equal((0f, true), (m_Player["A"]!.Time, m_Player.IsClipPlaying("A - Queued Clone")));
        Run(0.4f);
        Assert.Null(m_Player["A - Queued Clone"]);
        Assert.False(m_Player.IsPlaying);
    }

    [Fact]
    public void ACrossFadeMixesBothAndEndsTheOldClip()
    {
        Play("B", """ "Loop": true, "Tracks": {":AnimationProbe.Number": "0: 20"} """);
        Play("A", """ "Loop": true, "Tracks": {":AnimationProbe.Number": "0: 10"} """);
        m_Player.CrossFade("B", 1f);
        Run(0.25f, 0.05f);
        Assert.Equal(12.5f, m_Probe.Number, 0.001f);
        Run(0.8f);
        Assert.Equal((20f, false), (m_Probe.Number, m_Player.IsClipPlaying("A")));
    }

    [Fact]
    public void PlayGoesOnFromTheStatesTimeAndLateCallbacksSeeThisFrame()
    {
        Play("A", """ "Length": 1 """);
        m_Player.Stop();
        m_Player["A"]!.Time = 0.5f;
        m_Player.Play("A");
        float seen = 0f;
        m_Probe.WhenLate = () => seen = m_Player["A"]!.Time;
        Step(1, 0.0625f);
        Assert.Equal(0.5625f, seen);
    }

    [Theory]
    [InlineData(false, 0f)]
    [InlineData(true, 0.5f)]
    public void OnlyUnscaledPlayersMoveInAPause(bool unscaled, float time)
    {
        Play("A", """ "Length": 1 """);
        (m_Player.UnscaledTime, Time.Scale) = (unscaled, 0f);
        Run(0.5f, 0.0625f);
        Assert.Equal(time, m_Player["A"]!.Time);
    }

    private void Play(string name, string fields)
    {
        AddFile($"{name}.clip", $"{{{fields}}}");
        m_Player.Clips.Add(Content.Load<AnimationClip>(name)!);
        m_Player.Play(name);
    }
}
