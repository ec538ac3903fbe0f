namespace Tests;

public sealed class ShopJourneys : ShopTest
{
    [Journey]
    public void Browsing()
    {
        OpenShop(coins: 240, gems: 16);
        Settled("front");
        Player.Click("Gift");
        CloseRewards();
        Settled("sold out");
        ScrollTo("Shield");
        Settled("boosts");
        ScrollTo("Prism");
        Settled("tokens and lives");
        ScrollTo("Moss");
        (Wallet.Resource1, Wallet.Resource2) = (3, 14);
        Settled("swaps");
        Player.Click("Moss");
        Settled("too little moss");
        Player.Click("OK");
        Player.Click("Glass");
        Settled("confirmation of a swap");
        Player.Press(Key.Escape);
        ScrollTo("Hold");
        Settled("coins");
        Player.Click("Hold");
        Settled("no funds");
        Player.Click("OK");
        Player.Click("Pocket");
        Settled("confirmation");
    }

    [Journey]
    public void TopUp()
    {
        OpenShop(coins: 40, gems: 30);
        ScrollTo("Shield");
        Player.Click("Shield");
        Settled("with a bundle");
        Player.Press(Key.Escape);
        Player.Click("SpeedBoost");
        Settled("alone");
    }

    [Journey]
    public void Bundles()
    {
        OpenShop(coins: 0, gems: 16);
        ScrollTo("Bundle");
        Settled("cards");
        Player.Click(Cards[0]);
        Settled("popup");
        Player.Click("Close");
        Player.Open<ShopBundleBannerPopup>(popup => popup.Initialise(Bundle("Starter")));
        Settled("banner");
        Player.Click("Look");
        Player.WaitFor<ShopBundlePopup>();
        Player.Click("Close");

        Player.Open<ShopPopup>();
        Selector.GetBundles().ForEach(((ShopPopup)Top).AddEntry);
        Settled("list");
    }

    [Journey(EnglishOnly = true)]
    [InlineData("X01")]
    [InlineData("V01")]
    [InlineData("A01")]
    [InlineData("B01")]
    [InlineData("C01")]
    public void Banner(string guest)
    {
        Player.Open<ShopBundlePopup>(popup => popup.Initialise(Bundle(guest), null, null, null, timed: false));
        Settled("popup");
    }

    [Journey(Once = true)]
    public void Arts()
    {
        Player.Open<ShopPopup>();
        Transform list = Top.Transform.Find("Body")!;
        Generic.DestroyChildren(list);
        SceneObject grid = Content.Load<SceneObject>("ui/grid")!.Copy(list);
        (grid.GetComponent<GridLayout>()!.Cell, grid.GetComponent<GridLayout>()!.Gap) = (new Vector2(520, 186), 10);
        foreach (DynamicStoreItem[] page in StoreDataManager.Instance.AllDynamicStoreItems.DistinctBy(bundle => bundle.ShopArt).Chunk(6))
        {
            Generic.DestroyChildren(grid);
            foreach (DynamicStoreItem bundle in page)
            {
                ShopBundle card = Content.Load<ShopBundle>("ui/shop/bundle")!.Copy(list);
                card.Initialise(bundle, false, timed: false, null, null, null);
                Transform art = card.Transform.Find("Art")!;
                Assert.Equal([$"{bundle.ShopArt}"], art.Children.ToArray().Where(child => child.SceneObject.ActiveSelf).Select(child => child.Name));
                art.SetParent(grid.Transform, keepWorldPose: false);
                card.SceneObject.Destroy();
            }

            Settled($"from {page[0].ShopArt}");
        }
    }

    [Journey(EnglishOnly = true)]
    public void RewardRows()
    {
        Player.Open<ShopPopup>();
        Transform body = Top.Transform.Find("Body")!;
        Generic.DestroyChildren(body);
        ShopBundleItemsGroup group = Content.Load<ShopBundleItemsGroup>("ui/shop/reward-rows")!.Copy(body);
        group.AddRewards(Bundle("Daily"));
        group.Clear();
        Array.ForEach(["Starter", "SecondWind", "HelpingHand"], name => group.AddRewards(Bundle(name)));
        Settled("seven");

        Assert.Equal([3, 3, 1], group.Transform.Children.ToArray().Select(row => row.ChildCount));
    }

    [Journey]
    public void MoreLives()
    {
        BootWithAdverts();
        OpenLives(coins: 60, gems: 12);
        Settled("none left");
        Player.Click("Close");
        Adverts.Ready = false;
        Player.Open<LivesPopup>();
        Settled("no advert");
    }

    [Journey(EnglishOnly = true)]
    public void ALifeIsLost()
    {
        Player.StartLevel("solarsystem01-world1-level0");
        GameProgress.Instance.HasPlayedFirstLevel = true;
        new LevelDefinition(0, 0, 0, 3).FindLevel(LevelManager.Instance)!.PersistentData.LevelPlayed = true;
        Player.Die();
        Player.WaitUntil(() => Top is LoseLifeUI { Showing: true });
        Player.Wait(0.2f);
        Assert.Equal("x5", Player.Read("Banner/Count"));
        Player.Wait(0.42f);
        Assert.Equal("x4", Player.Read("Banner/Count"));
        Picture("pop");
        Player.ComeBack();
        Assert.Equal(1, UIManager.Instance.StackSize);
    }

    private void Settled(string picture)
    {
        Player.Wait(0.5f);
        Picture(picture);
    }
}
