/*
 * Builds a power table from inline JSON and checks which value FindPower gives for an item name
 * and a power.
 */
namespace Tests;

public sealed class OutfitPowerTests : WorldTest
{
    [Theory]
    [InlineData("Cap", eOutfitPower.MagnetTimer, 3)]
    [InlineData("Cap", eOutfitPower.ScoreMultiplier, 0)]
    [InlineData("Cap", eOutfitPower.None, 0)]
    [InlineData("Boots", eOutfitPower.MagnetTimer, 0)]
    public void APowerIsThatOfTheFirstItemOfItsName(string item, eOutfitPower power, int value)
    {
        // The second Cap holds ScoreMultiplier 7, yet 0 is expected, because the first Cap
        // decides. None gives 0 although 9 is listed for it.
        OutfitPowerManager table = MakeObject("""
            { "components": { "OutfitPowerManager": { "m_OutfitPowers": [
              { "m_ItemName": "Cap", "m_Powers": [{ "m_PowerType": "None", "m_Value": 9 }, { "m_PowerType": "MagnetTimer", "m_Value": 3 }] },
              { "m_ItemName": "Cap", "m_Powers": [{ "m_PowerType": "ScoreMultiplier", "m_Value": 7 }] }] } } }
            """).GetComponent<OutfitPowerManager>()!;

        Assert.Equal(value, table.FindPower(item, power));
    }
}
