namespace Tests;

public sealed class TaskJourneys : TaskTest
{
    [Journey]
    public void FromMarkerToPrize()
    {
        Quest task = BoardWithShopping();
        LivesManager.Instance.SpendLife();
        Clock.UtcNow += TimeSpan.FromMinutes(LivesManager.Instance.MinutesForLife / 2f);
        GameProgress.Instance.GetReplicatorUserData("Silver").Tokens = 1;
        Settle();
        Picture("marker");

        Transform sign = Hub.GetCharacter(ShipHubController.ShipCharacters.AI)!.Transform.Find("Top/Marker")!;
        Vector2 place = Hub.ShipCamera.WorldToScreen(sign.Position).AsVector2() / Screen.SafeArea.Size;
        Player.ClickAt(place.X, place.Y);
        Player.WaitFor<NarrativePopup>();
        Player.Wait(2.5f);
        Picture("asked");
        Listen();
        Player.WaitUntil(() => SceneObject.FindFirst<ArrowAlert>() != null);
        Player.Wait(0.6f);
        Picture("machine");

        QuestManager.Instance.OnSpendCurrency(QuestSpendXCurrency.eCurrency.Coin, 300);
        Settle();
        Assert.True(SceneObject.FindFirst<ArrowAlert>() == null);
        Picture("done");
        Player.Click(IconOf(task.ID));
        Listen();
        Player.WaitFor<RewardPopup>();
        Player.Wait(RewardPopup.InputDelay);
        Assert.Equal((5, "0"), (Wallet.CurrencyGems, Player.Read("Gems/Number")));
        Player.Click("OK");
        Player.Wait(0.3f);
        Assert.Equal(5, Sight.Named("flying-reward").Count);
        Picture("in flight");
        Settle();
        Assert.True(task.RewardCollected);
    }
}
