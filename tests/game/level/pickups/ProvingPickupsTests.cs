/*
 * Plays a course that holds the different pickups and compares the run's counters at its end.
 */
namespace Tests;

public sealed class ProvingPickupsTests() : ProvingTest("pickups")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt(
        (1.1f, "coins and a set"), (2.6f, "the set sings"), (3.9f, "a bean"), (5.15f, "bean taken"), (6.9f, "jelly and resources"), (7.9f, "glass and pearl"),
        (11.1f, "a cluster and specks"), (13.1f, "a bold bean"), (15.9f, "the ring"), (17.1f, "ring taken"), (20.05f, "the secret route"), (22.1f, "the crew"));

    protected override void AssertProved()
    {
        Assert.Equal((3, 1, 1), (Game.ZimbleBeansCollected, Game.SecretRoutesCollected, Game.CharactersCollected));
        Assert.Equal((3, 3, 4), (Game.CoinSetsCollected, Game.EventCCurrencyCollected, Hero.StarSpecks));
        // Resources 1 and 2 are held to a range, since their exact number is not fixed here. Coins
        // have only a lower bound, and the message shows how many there were.
        Assert.InRange(Game.Resource1Collected, 1, 3);
        Assert.InRange(Game.Resource2Collected, 1, 3);
        Assert.Equal(4, Game.Resource3Collected);
        Assert.True(Game.CoinsCollected >= 39, $"Only {Game.CoinsCollected} coins.");
        Assert.Equal(0, Game.BlueCoinsCollected);
    }
}
