namespace Zimbler.Quests;

/// <summary>What the tasks' scenes on the ship have in common.</summary>
public static class StoryScene
{
    public static void HideStrip() => ShipHubController.Instance.HideShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);

    public static void ShowStrip() => ShipHubController.Instance.ShowShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);

    /// <summary>Plays the actions in turn, each with the values of its moment, and then ends. A chain that is running is left to itself.</summary>
    public static void Play(this ActionChain chain, IEnumerable<StoryQuestAction>? actions, Func<object[]>? values, Action? end)
    {
        chain.Clear();
        foreach (StoryQuestAction action in actions ?? [])
        {
            chain.Add(next => action.DoAction(next, values?.Invoke() ?? []));
        }

        chain.Add(_ => end?.Invoke());
        chain.DoChain();
    }
}
