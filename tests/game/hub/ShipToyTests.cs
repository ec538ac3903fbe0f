namespace Tests;

public sealed class ShipToyTests : WorldTest
{
    [Theory]
    [InlineData(true, "A B C", "ABC", true)]
    [InlineData(true, "A B C", "ABAC", false)]
    [InlineData(true, "A B C", "BABC", true)]
    [InlineData(true, "A B A", "ABA", true)]
    [InlineData(false, "A A B", "AB", false)]
    [InlineData(false, "A A B", "AAA", false)]
    [InlineData(false, "A A B", "BAA", true)]
    public void APuzzleIsSolvedByItsOwnClicksOnly(bool inOrder, string members, string clicks, bool solved)
    {
        string toys = string.Join(", ", "ABC".Select(name => $$"""{ "name": "{{name}}", "components": { "InteractableShipObject": { "m_TimeBetweenClicks": 0.2 } } }"""));
        SceneObject puzzle = MakeObject($$"""
            { "components": { "MultiObjectInteraction": {
                "m_Objects": [{{string.Join(", ", members.Split(' ').Select(name => $"\"./{name}\""))}}], "m_ClickInOrder": {{(inOrder ? "true" : "false")}},
                "m_TimeBetweenClicks": 1, "m_ShipClickEvent": [{ "target": "./Horn", "method": "ActivateObject" }] } },
              "children": [{{toys}}, { "name": "Horn", "active": false, "components": { "InRoomObject": {} } }] }
            """);
        Step();

        foreach (char name in clicks)
        {
            // The second click comes too soon to count.
            SceneObject toy = puzzle.Transform.Find($"{name}")!.SceneObject;
            toy.SendMessage("ShipClick");
            toy.SendMessage("ShipClick");
            Run(0.3f);
        }

        Assert.Equal(solved, puzzle.Transform.Find("Horn")!.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData("home")]
    [InlineData("opening")]
    [InlineData("upgrade")]
    [InlineData("warp")]
    [InlineData("chain")]
    public void TheShipsSoundsAreThereAndDoNotClip(string clip)
    {
        Spawn<AudioListener>();
        AudioSource source = Spawn<AudioSource>();
        source.Clip = Content.Load<AudioClip>($"ship/sounds/{clip}");
        var tape = new SoundTape();
        Stepped += tape.Follow;

        source.Play();
        Run(MathF.Min(source.Clip!.Length, 10f), dt: 0.1f);

        Assert.InRange(Hearing.Left(tape.Frames).Peak(), 0.1f, 0.6f);
    }
}
