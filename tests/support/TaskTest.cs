namespace Tests;

/// <summary>Aboard, with the strip of tasks and the crew's speeches.</summary>
public abstract class TaskTest : ShipTest
{
    protected static ShipTaskIcons Strip => Hub.ShipHUD!.GetComponentInChildren<ShipTaskIcons>(includeInactive: true)!;

    /// <summary>The identifiers on the strip, from left to right.</summary>
    protected static string[] Tasks => [.. Strip.ShownIcons.Select(icon => icon.Data?.Identifier).OfType<string>()];

    protected static Quest StoryTask(string id) => QuestManager.Instance.GetQuest(id)!;

    protected static TaskShortcutIcon IconOf(string id) => Strip.ShownIcons.Single(icon => icon.Data?.Identifier == id);

    /// <summary>Waits until the ship is the player's and the strip has taken in all that is new.</summary>
    protected void Settle()
    {
        WaitUntilFree();
        Hub.ForceRefreshQuests();
        Player.Wait(1.6f);
        Assert.True(IsFree && Strip.AreIconsVisible);
    }

    /// <summary>Clicks a speech away, and answers what was said.</summary>
    protected string Listen()
    {
        NarrativePopup speech = Player.WaitFor<NarrativePopup>();
        Player.Wait(0.4f);
        string said = speech.GetComponentInChildren<TextTyper>()!.GetComponent<Label>()!.Text;
        for (int clicks = 0; speech.OnStack && clicks < 20; clicks++)
        {
            if (speech.CurrentState != IntroOutroPanel.PanelStates.Outro)
            {
                Player.ClickAt(0.5f, 0.97f);
            }

            Player.Wait(0.3f);
        }

        return said;
    }

    protected void TakePrize()
    {
        Player.WaitFor<RewardPopup>();
        Player.Click("OK");
    }

    /// <summary>The AI asks for 300 coins to be spent, and pays 5 blue coins.</summary>
    protected Quest BoardWithShopping(bool done = false)
    {
        Board(Save.HalfPlayed, () =>
        {
            foreach (Quest other in QuestDataManager.Instance.AllQuests.Where(quest => quest is { StoryData: not null, ID: not "Shopping" }))
            {
                QuestSaveFile.Instance.SetHasQuestIntroBeenShown(other, other.StoryData!.Character == ShipHubController.ShipCharacters.AI);
            }

            QuestSaveFile.Instance.AddToQuestProgress(StoryTask("Shopping"), done ? 300 : 0);
        });
        Settle();
        return StoryTask("Shopping");
    }
}
