namespace Tests;

/// <summary>What the story shows besides its speeches.</summary>
public sealed class StoryPropJourneys : GraphTest
{
    [Journey(Once = true)]
    public void Goals()
    {
        Board();
        foreach (string goal in (string[])["bean", "fashionista", "engineer", "twin", "door"])
        {
            RunGraph($$""" { "ShowMainObjectiveProgression": 0, "EndLevel": 2, "Icon": "ui/sprites/goals/{{goal}}" } """);
            Player.Wait(0.5f);
            Picture(goal);
            UIManager.Instance.Pop();
        }
    }

    [Journey(EnglishOnly = true)]
    public void BeansAndNote()
    {
        Board(Save.HalfPlayed);
        RunGraph(""" "ToggleReplicatorStoryBean", "ToggleCanteenStoryBean" """);
        foreach (string room in (string[])["Replicator", "Canteen"])
        {
            Enter(room);
            Picture(room);
        }

        Enter("LastDoor");
        RunGraph(""" { "ShowNarrativeMessageBoard": "NOT A DOOR." } """);
        Player.Wait(1f);
        Picture("note");
    }

    [Theory]
    [InlineData("Tier1", false, "Parcel")]
    [InlineData("Tier2", false, "Chest")]
    [InlineData("Tier2", true, "Safe")]
    [InlineData("Tier3", false, "Egg")]
    public void EachTierComesInItsOwnBox(string tier, bool safe, string box)
    {
        Board();
        RunGraph($$""" { "ShowLootBox": "Gems5", "Box Type": "{{tier}}", "Safe": {{(safe ? "true" : "false")}} } """);
        Transform boxes = Player.WaitFor<LootBoxPopup>().Transform.Find("Body/Stage/Box")!;
        Assert.Equal(box, boxes.Children.ToArray().Single(child => child.SceneObject.ActiveSelf).Name);
    }
}
