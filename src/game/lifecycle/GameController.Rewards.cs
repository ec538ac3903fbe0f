namespace Zimbler.Lifecycle;

// The two rewards of a sector. Each is marked as given in the same save that pays it.
public sealed partial class GameController
{
    /// <summary>Calls back after its popups. A sector that has had its reward, or a special one without any, calls nobody.</summary>
    public void RewardPlayerAtEndOfSector(Sector? sector, Action? callback)
    {
        if (sector == null || sector.PersistentData.RewardGivenOut)
        {
            return;
        }

        if (sector.SectorRewardItem is { } reward)
        {
            reward.Purchase(_ => Award(sector, () => DoRewardPopup(reward, callback)), callback, location: "", save: true);
        }
        else if (!LevelManager.Instance.IsSpecialSector(sector))
        {
            Award(sector, () =>
            {
                if (ShipHubController.Instance != null)
                {
                    callback?.Invoke();
                }
            });
        }

        UpdateCurrencyUI();
    }

    public void AwardAllBonusMissionsComplete(Sector sector, Action? callback)
    {
        if (sector.PersistentData.BonusMissionsRewardGivenOut || sector.BonusMissionsRewardItem is not { } reward)
        {
            callback?.Invoke();
            return;
        }

        reward.Purchase(Paid, callback, location: "", save: true);

        void Paid(StoreItem _)
        {
            sector.PersistentData.BonusMissionsRewardGivenOut = true;
            DoRewardPopup(reward, callback);
        }
    }

    public void DoRewardPopup(StoreItem reward, Action? buttonCallback) => UIManager.Instance.Push<RewardPopup>()?.InitialSetup(reward, buttonCallback);

    public void UpdateCurrencyUI()
    {
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.UpdateShipHUD();
        }
    }

    private static void Award(Sector sector, Action afterBanner)
    {
        sector.PersistentData.RewardGivenOut = true;
        UIManager.Instance.Push<AwardTextPopup>()?.InitialSetup(
            sector.IsLast ? AwardTextPopup.AwardTypes.WorldComplete : AwardTextPopup.AwardTypes.SectorComplete, afterBanner);
    }
}
