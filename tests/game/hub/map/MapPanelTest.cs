using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

/// <summary>The map with its panel, and missions that are met without playing.</summary>
public abstract class MapPanelTest : MapTest
{
    protected static NavigationHUD Panel => Sight.Named("Quest Corner").Select(corner => corner.GetComponentInParent<NavigationHUD>()!).Single();

    protected static IReadOnlyList<Quest> Missions => QuestManager.Instance.GetAllQuestsForSector(Galaxy[0][0][0]);

    protected static void Meet(IEnumerable<Quest> missions)
    {
        foreach (Quest mission in missions)
        {
            QuestSaveFile.Instance.AddToQuestProgress(mission, mission.GetTotalSubTaskCount, skipped: false);
        }
    }

    /// <summary>Opens the quest list of the first sector, with so many of its missions met and so many of those collected.</summary>
    protected void BootToQuests(int met, int collected = 0, int played = 1)
    {
        Player.FramesPerSecond = 20f;
        BootWithPlayed(played);
        Meet(Missions.Take(met));
        Missions.Take(collected).ToList().ForEach(QuestSaveFile.Instance.CollectQuest);
        (Wallet.CurrencyCoins, Wallet.CurrencyGems) = (0, 30);
        KestraneSaveFile.Instance.Save();
        OpenMap(View.Sector);
        Click("Quest Corner/Quests");
    }

    protected void TakePrize()
    {
        Player.WaitFor<RewardPopup>();
        Player.Click("OK");
    }
}
