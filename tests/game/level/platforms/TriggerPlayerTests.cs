/*
 * Checks that a trigger meant for one outfit compares the character's default costume and not the
 * look worn at the moment.
 */
namespace Tests;

public sealed class TriggerPlayerTests : GameTest
{
    [Fact]
    public void ItFiresForItsOutfitInAnyLookAndForNoOther()
    {
        Player.Boot();
        CharacterManager.CharacterData worn = CharacterManager.Instance.CurrentCharacter;
        worn.UserData.CurrentCostume = worn.UserData.CostumeLevel = 1;
        // The looks must differ, or the test would pass even if the worn costume were compared.
        Assert.NotEqual(worn.DefaultCostume, worn.CurrentCostume);
        (TriggerPlayer own, TriggerPlayer other) = (Spawn<TriggerPlayer>(), Spawn<TriggerPlayer>());
        (own.m_ChracterName, other.m_ChracterName) = (worn.DefaultCostume, "GlassKnight");

        own.DoTrigger("");
        other.DoTrigger("");

        Assert.Equal((true, false), (own.HasFired, other.HasFired));
    }
}
