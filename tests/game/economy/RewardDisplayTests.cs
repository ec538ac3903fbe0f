/*
 * Boots the game, sets a coin flying towards the hero and checks that it pays him exactly one coin
 * and switches its animator to collected.
 */
namespace Tests;

public sealed class RewardDisplayTests : StoreTest
{
    [Fact]
    public void AFlyingRewardThatReachesTheHeroIsCollectedAsOneCoin()
    {
        Player.Boot();
        MakeObject("""{ "components": { "RewardDisplayCollection": {}, "SphereCollider": { "IsTrigger": true }, "Body": {} } }""");
        SceneObject coin = MakeObject("""
            {
              "rotation": [0, 180, 0],
              "components": {
                "RewardDisplayMovement": { "m_Movement": [0, 0, 5] },
                "Animator": { "Machine": { "Parameters": { "Collected": "Bool" }, "Layers": [{ "States": [{ "Name": "Flying" }] }] } },
              },
              "children": [{ "components": { "SphereCollider": {} } }],
            }
            """);
        // The coin starts five units along Z and is turned by 180 degrees, so a movement of 5
        // along its own Z brings it back to him in about a second.
        coin.Transform.Position = PlayerController.Instance.ModelPosition.Position + (Vector3.UnitZ * 5f);
        Player.Wait(0.3f);
        int before = Money.Coins;
        Player.Wait(2f);

        Assert.Equal((before + 1, true), (Money.Coins, coin.GetComponent<Animator>()!.GetBool("Collected")));
    }
}
