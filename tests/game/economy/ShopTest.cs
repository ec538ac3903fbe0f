namespace Tests;

/// <summary>The ways into the shop and the lives popup, and through their reward popups.</summary>
public abstract class ShopTest : StoreTest
{
    protected static UIPanel Top => UIManager.Instance.TopPanel!;

    /// <summary>The bundles' cards that show in the top panel.</summary>
    protected static ShopBundle[] Cards => Shown<ShopBundle>();

    protected static T[] Shown<T>()
        where T : Component
    {
        List<T> found = [];
        Top.GetComponentsInChildren(found);
        return [.. found];
    }

    /// <summary>The advert settings come from the backend in one session and hold from the next.</summary>
    protected void BootWithAdverts()
    {
        Player.Boot();
        KillAndBoot();
    }

    protected void OpenShop(int coins, int gems)
    {
        EnsureBooted();
        Money = (coins, gems);
        Player.Open<ShopMain>(shop => shop.CloseCallback = () => Answers.Add("closed"));
    }

    protected void OpenLives(int coins, int gems)
    {
        EnsureBooted();
        Money = (coins, gems);
        while (Lives.HasLives)
        {
            Lives.SpendLife();
        }

        Player.Open<LivesPopup>(popup => (popup.OnPurchaseCallback, popup.OnQuitCallback) = (() => Answers.Add("bought"), () => Answers.Add("quit")));
    }

    protected void ScrollTo(string name)
    {
        Top.GetComponentInChildren<ScrollView>()!.ScrollTo(Shown<Button>().First(button => button.Name == name).Transform);
        Player.Wait(0.8f);
    }

    /// <summary>Answers how many there were.</summary>
    protected int CloseRewards()
    {
        int count = 0;
        for (; Top is RewardPopup; count++)
        {
            Player.Click("OK");
            Player.Wait(0.1f);
        }

        return count;
    }

    private void EnsureBooted()
    {
        if (UIManager.Instance == null)
        {
            Player.Boot();
        }
    }
}
