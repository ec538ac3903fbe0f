/*
 * Gives wheel tests their shared steps: opening a prize wheel with chosen tokens and prize,
 * winning an outfit on it, and checking the return to the ship. OpenWheel registers a callback
 * that adds "closed" to Answers, and AssertBackAboard later relies on that entry.
 */
using static Zimbler.Hub.ReplicatorRoom;

namespace Tests;

/// <summary>The booted game, with ways to open a prize wheel.</summary>
public abstract class WheelTest : StoreTest
{
    protected static ReplicatorItemsManager Prizes => ReplicatorItemsManager.Instance;

    protected static List<GenericDataCache.ReplicatorData> Machines => [.. GenericDataManager.Instance.ReplicatorsData];

    protected static UIPanel? Top => UIManager.Instance.TopPanel;

    protected static PrizeWheel Wheel => SceneObject.FindFirst<PrizeWheel>()!;

    /// <summary>Clockwise from the winning segment.</summary>
    protected static string[] Segments =>
        [.. Wheel.Transform.Find("Zoom/Wheel/Spinner/Prizes")!.Children.ToArray().Select(slot => $"{slot.GetComponent<PrizeSlot>()!.Prize}")];

    protected static CharacterManager.CharacterData Outfit(string id) => CharacterManager.Instance.GetCharacter(id)!;

    /// <summary>
    /// Replaces the token count and does not add to it.
    /// </summary>
    protected static void GiveTokens(string colour, int count) => GameProgress.Instance.GetReplicatorUserData(colour).Tokens = count;

    protected static void MarkPlayed(int sector, int level) =>
        new LevelDefinition(0, 0, sector, level).FindLevel(LevelManager.Instance)!.PersistentData!.LevelPlayed = true;

    /// <summary>Boots if need be. The tokens are saved before the wheel opens.</summary>
    protected ReplicatorPopup OpenWheel(
        string? prize, int tokens = 2, eReplicatorColour colour = eReplicatorColour.Silver, bool firstTime = false, bool reward = true) =>
        Player.Open<ReplicatorPopup>(popup =>
        {
            GiveTokens($"{colour}", tokens);
            KestraneSaveFile.Instance.Save();
            // A null prize is passed on as null, so no particular prize is asked for.
            popup.InitialSetup(
                prize == null ? null : Item(prize), Machines.Find(machine => machine.Type == colour), Machines, firstTime, false, reward, null,
                () => Answers.Add("closed"));
        });

    /// <summary>Wins an outfit, far enough into the game to be offered another spin.</summary>
    protected void WinOutfit()
    {
        // The wheel is opened first because that boots the game if need be, and MarkPlayed needs
        // the loaded levels.
        OpenWheel("MossCap");
        MarkPlayed(sector: 3, level: 0);
        Player.Click("Spin");
        Player.WaitFor<CostumeRewardPopup>();
    }

    protected void AssertBackAboard()
    {
        Player.Wait(1.5f);
        Assert.IsType<ShipHUD>(Top);
        // Exactly one "closed" is allowed, so a callback that ran twice fails here.
        Assert.Equal(["closed"], Answers);
        // A re-roll flag left set would carry over to the next wheel.
        Assert.False(Prizes.WatchAdForReRollSpin);
    }
}
