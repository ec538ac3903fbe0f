/*
 * Plays three chase levels with a death at row 27, and checks along the way, through Stepped, that
 * exactly one king is active and 12 to 70 ahead of the hero. At the finish the wallet must hold
 * all the jellies of the level.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class KingsChaseTests : GameTest
{
    private const int RowInTheSecondStretch = 27;

    /// <summary>Each stretch has a King of its own, and the player must take them for one.</summary>
    [Theory]
    [InlineData(0, 20)]
    [InlineData(1, 25)]
    [InlineData(2, 30)]
    public void OneKingIsAlwaysAheadAlsoAfterAFallAndEveryJellyCanBeHad(int level, int jellies)
    {
        string name = $"special-world1-level{level}";
        Player.StartLevel(name);
        List<ChaseHandler> kings = [];
        Stepped += () =>
        {
            // Looked at while he runs and is past the middle of a row: were rows 10 deep, at 26
            // but not at 23.
            if (Hero.GameRunning && Hero.CurrentLanePosition.Z % RowData.Depth > RowData.Depth / 2)
            {
                SceneObject.FindAll(kings);
                ChaseHandler king = Assert.Single(kings, king => king.SceneObject.ActiveInHierarchy);
                Assert.InRange(king.Transform.Position.Z - Hero.CurrentLanePosition.Z, 12f, 70f);
            }
        };

        Player.PlayToRow(RowInTheSecondStretch);
        Player.Die();
        Player.PlayToFinish();

        Assert.Equal(jellies, Wallet.EventCCurrency);
    }
}
