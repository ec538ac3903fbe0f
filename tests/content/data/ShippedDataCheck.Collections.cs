/*
 * Checks rules that hold between the entries of a collection rather than within one. CheckWhole
 * picks the checks by the type of the cache, and a type that it does not list passes without any
 * here. Failures go to the result builder and the checks carry on, so one run can report several.
 */
namespace Tests;

// What code takes for granted about whole collections.
public sealed partial class ShippedDataCheck
{
    private static void CheckWhole(StaticDataCache collection, ValidationResultBuilder result)
    {
        switch (collection)
        {
            case LevelManagerCache galaxy:
                CheckGalaxy(galaxy, result);
                break;
            case StoreDataManagerCache store:
                CheckStore(store, result);
                break;
            case ShipRoomDataCache ship:
                foreach (var name in StoryQuestFocusOnObject.RoomNames)
                {
                    // Rooms are compared by their text form, which must equal the name exactly.
                    result.Require(ship.Rooms.Any(room => $"{room}" == name), "m_ShipRooms", $"The story needs a room called {name}.");
                }
                break;
        }
    }

    /// <summary>
    /// The sectors of the checked copy and of the live galaxy are paired by position, so both must
    /// list them in the same order. Asking for four missions of four passes; asking for five fails.
    /// </summary>
    private static void CheckGalaxy(LevelManagerCache galaxy, ValidationResultBuilder result)
    {
        // The same number is compared with the stars held and with the sector's rewarded missions.
        // Missions know the manager's sectors, not those of the copy that is being checked.
        foreach (var (sector, live) in SectorsOf(galaxy.Systems).Zip(SectorsOf(Galaxy)))
        {
            result.Require(
                sector.NumMissionsToUnlockNext <= live.MissionsInSector,
                "m_NumMissionsToUnlockNext", $"Sector {sector} asks for more missions than it has.", sector);
        }

        // Null systems are dropped before the rest is flattened to sectors. Both sides of the
        // pairing go through here, so they are flattened alike.
        static IEnumerable<Sector> SectorsOf(IEnumerable<SolarSystem?> systems) =>
            systems.OfType<SolarSystem>().SelectMany(system => system).SelectMany(planet => planet);
    }

    /// <summary>
    /// Looks for duplicates over all items first, then checks the storefronts and bundles that the
    /// game relies on.
    /// </summary>
    private static void CheckStore(StoreDataManagerCache store, ValidationResultBuilder result)
    {
        const string Field = "m_StorefrontArray";

        result.LogDuplicates(store.Items, item => item.IDField?.Guid, item => $"More than one item has the ID {item.IDField}.");
        result.LogDuplicates(store.Items, item => item.Name, item => $"More than one item is called {item.Name}.");
        foreach (var pack in ItemsOf(StoreDataManager.CoinsStorefront))
        {
            // The list patterns demand exactly one cost and one reward, so a pack with any extra
            // fails, even if the extra is more coins.
            result.Require(
                pack is { Costs: [BlueCoinCostItem], Rewards: [CoinRewardItem] },
                "", $"The coin pack {pack.Name} must cost only blue coins and give only coins.", pack);
        }
        foreach (var offer in ItemsOf(StoreDataManager.ContinuesStorefront))
        {
            // One continue among the rewards is enough; others may come with it.
            result.Require(offer.Rewards.OfType<ContinueRewardItem>().Any(), "", $"{offer.Name} does not continue the run.", offer);
        }
        foreach (var item in store.Items.Where(item => item.GetCostItem<AdvertCostItem>() != null))
        {
            // The advert has to be the only cost, whatever its place among the costs.
            result.Require(item.Costs.Length == 1, "", $"{item.Name} costs more than its advert, and that stays paid if the advert is skipped.", item);
        }

        // Its spin takes the player back to the ship. The lives popup, and buy-now with a bundle of these things, also open elsewhere.
        var livesBundles = store.DynamicStorefronts.ElementAtOrDefault((int)DynamicStoreItemCollection.eStoreFrontType.LivesPopup)?.Items ?? [];
        // A bundle with a forced spin fails on either ground: being listed in the lives popup, or
        // also giving a boost, a life or a continue. A missing lives storefront counts as an empty
        // list.
        foreach (var bundle in store.Bundles.Where(bundle => bundle.Rewards.OfType<ForcedReplicatorTokenRewardItem>().Any()))
        {
            result.Require(
                !livesBundles.Contains(bundle) && !bundle.Rewards.Any(reward => reward is BoostRewardItem or LifeRewardItem or ContinueRewardItem),
                "", $"{bundle.Name} holds a forced spin, but can be bought away from the ship.", bundle);
        }
        var spins = ItemsOf(StoreDataManager.ReplicatorSpinsStorefront);
        foreach (var colour in Enum.GetValues<ReplicatorRoom.eReplicatorColour>())
        {
            // Name and token have to agree: a spin with the right name that gives only another
            // colour's token does not count. Every value of the enum needs its own spin, so adding
            // a colour calls for a new item in the store.
            var tokens = spins.Where(spin => spin.Name == $"{colour}").SelectMany(spin => spin.Rewards).OfType<ReplicatorTokenRewardItem>();
            result.Require(tokens.Any(token => token.ReplicatorID == colour), Field, $"No spin called {colour} gives that token.");
        }

        // A missing storefront is reported and then treated as empty, so the loops over it do
        // nothing and the later checks still run. Null entries in the array are passed over.
        List<StoreItem> ItemsOf(string name)
        {
            var storefront = Array.Find(store.Storefronts, storefront => storefront?.GetName == name);
            result.Require(storefront != null, Field, $"The game needs a storefront called {name}.");
            return [.. storefront?.Items ?? []];
        }
    }
}
