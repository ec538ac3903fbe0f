/*
 * Checks the roster of outfits, and what rewards and quests ask of it. CheckOutfits runs once,
 * from Run, and writes its findings straight to m_Problems; CheckOutfitName and CheckCostumeTags
 * are called from CheckRecord and report through the validator's builder. All three read the
 * outfits through Roster, while CheckOutfits also parses the roster's JSON text, because a loaded
 * outfit no longer shows what was written for an unknown boost.
 */
using System.Text.Json;

namespace Tests;

// The roster of outfits, and the rewards that name one.
public sealed partial class ShippedDataCheck
{
    private const string RosterFile = "hero/outfits/roster";

    private static CharacterManager Roster => Content.Load<SceneObject>(RosterFile)!.GetComponent<CharacterManager>()!;

    private static void CheckOutfitName(string? id, ValidationResultBuilder result) =>
        result.Require(Roster.GetCharacter(id) != null, "m_CharacterName", $"There is no outfit {id}.");

    private static void CheckCostumeTags(Quest quest, ValidationResultBuilder result)
    {
        // A costume without tags counts as having none. The query is lazy, so it walks the
        // costumes anew for each tag of the quest.
        var worn = Roster.Characters.SelectMany(outfit => outfit.Costumes).SelectMany(costume => costume.Tags ?? []);
        foreach (var tag in quest.CostumeTags)
        {
            result.Require(worn.Contains(tag), "m_CostumeTags", $"No costume has the tag {tag}.");
        }
    }

    private void CheckOutfits()
    {
        List<ProjectilePool> pools = [];
        // Pools on inactive objects of the rig count too.
        Content.Load<SceneObject>("hero/rig")!.GetComponentsInChildren(pools, includeInactive: true);
        var written = JsonElement.Parse(Content.LoadText(RosterFile + Content.TemplateExtension)!, Content.JsonOptions)
            .GetProperty("components").GetProperty(nameof(CharacterManager)).GetProperty("m_CharacterList");
        // Shared by all outfits, so a costume that returns under another outfit is also reported.
        HashSet<string?> costumes = [];

        Check(Roster.GetCharacter(Roster.DefaultCharacterID) != null, "m_DefaultCharacterID", $"There is no outfit {Roster.DefaultCharacterID}.");
        foreach (var rarity in Enum.GetValues<OutfitRarityData.eCostumeRarity>())
        {
            Check(Roster.Characters.Any(outfit => outfit.RarityData?.Rarity == rarity), rarity, "Missions may ask for any rarity, and no outfit has this one.");
        }

        // Pairs the outfits with their JSON by position. This relies on the loaded list keeping
        // the order of the file.
        foreach (var (outfit, json) in Roster.Characters.Zip(written.EnumerateArray()))
        {
            // An unknown boost reads as none, so only the file can tell the two apart.
            Check(!json.TryGetProperty("m_BoostType", out var boost) || outfit.BoostType != null, outfit, $"There is no boost {boost}.");
            Check(pools.Exists(pool => pool.ProjectileName == outfit.ProjectileUsed), outfit, $"The cannon has no pool of {outfit.ProjectileUsed}.");
            Check(outfit.CharacterIcon != null && outfit.RarityData != null, outfit, "Needs an icon and a rarity.");
            // A missing costume name becomes an empty string, so it fails the folder check below
            // instead of throwing.
            foreach (string costume in outfit.Costumes.Select(look => look.Costume ?? ""))
            {
                // Folders are in lower case: MossCap4 is looked for in costumes/mosscap4.
                string folder = $"costumes/{costume.ToLowerInvariant()}";
                Check(costumes.Add(costume), outfit, $"The costume {costume} is used twice.");
                Check(
                    Content.Files.Contains($"{folder}/outfit.object") && Content.Files.Contains($"{folder}/outfit_ship.object"),
                    outfit, $"The costume {costume} needs an outfit and an outfit_ship in {folder}.");
            }
        }

        // The place is printed through its ToString, which gives lines such as
        // "hero/outfits/roster, MossCap: ...".
        void Check(bool holds, object place, string problem)
        {
            if (!holds)
            {
                m_Problems.Add($"{RosterFile}, {place}: {problem}");
            }
        }
    }
}
