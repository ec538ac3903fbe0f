/*
 * Checks one data record against the rest of the game's data: the galaxy, the collection managers,
 * the content files and the text keys. CheckRecord is the way in; it runs CheckPictures on
 * whatever it is given, then picks further checks by the record's runtime type and hands the
 * longer ones to helpers such as CheckMeta and CheckQuest. Findings go into the
 * ValidationResultBuilder that is passed along, with the name of the field at fault where there is
 * one. Lookups go through the managers' singletons, so the answers depend on the payloads those
 * hold at that moment.
 */
namespace Zimbler.Data;

// What one record asks of the rest of the data.
public sealed partial class ShippedDataCheck
{
    /// <summary>A level's record keeps what was found in it in 64 bits.</summary>
    private const int MostFindsInLevel = 64;

    /// <summary>
    /// FindLevel gives null when the galaxy does not hold the level, and that alone is reported.
    /// </summary>
    private static void CheckLevel(LevelDefinition level, ValidationResultBuilder result) =>
        Require(level.FindLevel(Galaxy) != null, result, "", $"The galaxy has no {level}.");

    /// <summary>
    /// EventID.None means that no event is tied to the record and passes; any other id must be
    /// found in the calendar.
    /// </summary>
    private static void CheckEvent(EventID id, ValidationResultBuilder result, string field) => Require(
        id == EventID.None || EventDataManager.Instance.GetEventByID(id) != null, result, field, $"The calendar has no event {id}.");

    private static void CheckStoreItem(StoreItemIDField field, ValidationResultBuilder result)
    {
        // An optional field may be empty; a required one has been reported already.
        if (field.IsSet && result.Valid)
        {
            // The field's own check runs first, because the lookup below makes sense only for an
            // id that passed it.
            field.Validate(result);
            // Once the result is invalid the store is not asked, so a malformed id does not also
            // bring a message about a missing item.
            Require(!result.Valid || field.StoreItem != null, result, "", $"The store has no item {field.Guid}.");
        }
    }

    private static void CheckMeta(LevelMetaTable.Element row, LevelMeta meta, ValidationResultBuilder result)
    {
        Require(meta.Name.Length > 0, result, "m_Meta.m_Name", "A level needs a name.");
        // The row itself is among the elements, so one match is normal. Two rows of the same name
        // each count 2, and both get reported.
        Require(
            LevelMetaTable.MetaTableAsset!.Elements.Values.Count(other => other.Meta?.Name == meta.Name) <= 1,
            result, "m_Meta.m_Name", $"Another level is called {meta.Name} too.");
        CheckTextKey(meta.LocalisedNameEnum, result, "m_Meta.m_LocalisedName");
        // A level that is not shipped needs only its name and text key; its scene, theme, bundle
        // and drop bucket may still be absent.
        if (!meta.IsShipped)
        {
            return;
        }
        Require(Content.Files.Contains(row.Path), result, "m_Path", $"There is no scene {row.Path}.");
        // The slash makes the whole file name count, in whatever folder: for a theme "Ice",
        // "a/Ice.asset" matches and "a/DarkIce.asset" does not. Upper and lower case must agree.
        Require(
            Content.Files.Any(file => file.EndsWith($"/{meta.ThemeName}.asset", StringComparison.Ordinal)),
            result, "m_Meta.m_ThemeName", $"There is no theme {meta.ThemeName}.");
        Require(
            meta.IncludeMethod != LevelIncludeMethod.AssetBundle || !string.IsNullOrEmpty(meta.AssetBundleName),
            result, "m_Meta._assetBundleName", "A level in a bundle needs the bundle's name.");
        Require(
            ResourceManager.Instance.HasBucket(meta.ResourceDropRateBucket),
            result, "m_Meta.m_ResourceDropRateBucket", $"There is no drop bucket \"{meta.ResourceDropRateBucket}\".");
        // Equal speeds pass, which gives a level of constant speed.
        Require(meta.MinVelocity <= meta.MaxVelocity, result, "m_Meta.m_MaxVelocity", "Is below the lowest speed.");
        // Beans and secret routes are limited separately, as Math.Max looks at the larger count:
        // 40 of each passes, 65 of either fails.
        Require(
            Math.Max(meta.ZimbleBeanInLevel, meta.SecretRoutesInLevel) <= MostFindsInLevel,
            result, "m_Meta", $"A level holds at most {MostFindsInLevel} beans or secret routes.");
    }

    private static void CheckQuest(Quest quest, ValidationResultBuilder result)
    {
        // The list pattern looks at the first condition only. An empty list fails, and so does one
        // where SectorUnlocked comes second.
        Require(
            quest.Category != Quest.eCategory.SectorMission || quest.AppearanceTriggers is [SectorUnlockedAppearanceTrigger, ..],
            result, "m_Conditions", "A sector mission's first condition must be SectorUnlocked.");
        Require(
            quest.Category != Quest.eCategory.LevelMission || quest.MissionLevel != null,
            result, "m_Conditions", "A level mission needs a CurrentLevel or LevelUnlocked condition.");
        Require(quest.Category != Quest.eCategory.StoryTask || quest.StoryData != null, result, "m_StoryData", "A story task needs it.");
        // A task of one of these kinds could never be finished, so it is refused in every
        // category.
        Require(
            quest is not (QuestCollectXEnemyPickups or QuestCollectCollectibles or QuestUseXAbility
                or QuestPopXBubbles or QuestFindXShipObjects),
            result, "", $"Nothing in the game counts a task of the kind {quest.QuestType}.");
        Require(
            quest.Category == Quest.eCategory.StoryTask || quest is not (QuestOpenReplicator or QuestSpendXCurrency or QuestUpgradeCostume),
            result, "m_Category", $"A task of the kind {quest.QuestType} is only counted as a story task.");
        Require(
            quest.Category != Quest.eCategory.SectorMission || quest is not IQuestProgressOverride,
            result, "m_Category", $"A task of the kind {quest.QuestType} reads its progress from the game's state: it cannot be a sector mission.");
        // The limit is read from the hero's own ScoreManager rather than repeated here, so it
        // follows changes to the rig. Inactive children are searched too; the rig must exist and
        // hold that component.
        if (quest is QuestReachXMultiplier reach)
        {
            int highest = Content.Load<SceneObject>("hero/rig")!.GetComponentInChildren<ScoreManager>(includeInactive: true)!.HighestUnboostedFactor;
            Require(reach.MultiplierLevel <= highest, result, "m_MultiplierLevel", $"The hero gets no further than {highest}X.");
        }
        if (QuestIDTable.Exists(quest.ID) && QuestDataValidator.IsRescue(quest))
        {
            // The cast gives null for any other kind of quest, so a rescue quest of the wrong kind
            // and one whose level has no character to rescue end in the same message.
            Require(
                (quest as QuestCompleteSpecificLevel)?.LevelToComplete.FindLevel(Galaxy)?.Meta?.RescueCharacter != null,
                result, "", $"Quest {quest} must be the finishing of a level in which someone is rescued.");
        }
        if (quest is QuestScanPlanet scan)
        {
            // An unknown solar system and an unknown planet both end as null here and share one
            // message.
            Require(Galaxy.Find(scan.SolarSystem)?.Find(scan.Planet) != null, result, "m_Planet", "The galaxy has no such planet.");
        }
    }

    private static void CheckPictures(object record, ValidationResultBuilder result)
    {
        // Each pair says whether the picture and the model are in order. Only a store item needs
        // both; rewards and costs need a picture, and whatever needs neither, a free cost
        // included, gets true for both.
        var (picture, model) = record switch
        {
            StoreItem item => (item.Get2DTemplatePath != null, item.Get3DTemplatePath() != null),
            RewardItem reward => (reward.SpriteTemplatePath != null, true),
            CostItem cost and not FreeCostItem => (cost.Get2DTemplatePath != null, true),
            _ => (true, true),
        };
        Require(picture, result, "m_2DSpriteTemplatePath", "Needs a picture.");
        Require(model, result, "m_3DMeshTemplatePath", "Needs a model.");
    }

    private void CheckRecord(object record, ValidationResultBuilder result)
    {
        CheckPictures(record, result);
        // The first case that matches wins, so a case for a derived type must stand before one for
        // its base. A record that matches none has had only its pictures checked.
        switch (record)
        {
            case InspectorLocalisation text:
                CheckTextKey(text.Key, result);
                break;
            case StoryQuestCharacterDialogue dialogue:
                CheckSpeech(dialogue.TextKey, result);
                break;
            case Planet planet:
                planet.Validate(result);
                break;
            case LevelDefinition level:
                CheckLevel(level, result);
                break;
            case ShipRoomData.LevelIndex level:
                CheckLevel(level.Definition, result);
                break;
            case LevelManagerCache.SectorIdx held:
                // A sector has no lookup of its own here, so it is looked up as a level definition
                // with 0 in the last place.
                CheckLevel(new LevelDefinition(held.SolarSystem, held.Planet, held.Sector, 0), result);
                break;
            case SectorAppearanceTrigger condition:
                Require(condition.IsValid, result, "", "The galaxy has no such sector.");
                break;
            case PlanetStoreCondition condition:
                Require(condition.Planet != null, result, "", "The galaxy has no such planet.");
                break;
            case TaskCompleteAppearanceTrigger { QuestID.Guid: var guid }:
                var quests = QuestDataManager.Instance.AllQuests;
                Require(quests.Any(quest => quest.ID == guid), result, "m_QuestID", $"There is no quest {guid}.");
                break;
            case FlowCheckpointAppearanceTrigger { CheckpointId: var id }:
                var group = CheckpointTable.Instance.GetCheckpointGroup(id);
                Require(group != null, result, "m_CheckpointId", $"There is no checkpoint group {id}.");
                break;
            case EventIsActive condition:
                CheckEvent(condition.EventID, result, "m_EventID");
                break;
            case ReachedEventTier condition:
                CheckEvent(condition.EventID, result, "m_EventID");
                break;
            case DynamicStoreItem bundle:
                CheckEvent(bundle.Event, result, "m_AssociatedEvent");
                break;
            // The machine is a struct, so this is a copy taken out of its box; the checks only
            // read it.
            case GenericDataCache.ReplicatorData machine:
                CheckEvent(machine.RelatedEvent, result, "m_RelatedEvent");
                CheckWheel(machine, result);
                break;
            case StoreItemIDField item:
                CheckStoreItem(item, result);
                break;
            case ZimbleCharacterRewardItem reward:
                CheckOutfitName(reward.CharacterName, result);
                break;
            case CostumeLevelRewardItem reward:
                CheckOutfitName(reward.CharacterName, result);
                break;
            case EventRewardData tier:
                // The pattern asks for exactly one cost, and that a free one: an empty cost list
                // fails, as does a free cost beside a second one. Empty places among the items
                // pass.
                Require(
                    tier.Items.All(item => item is null or { Costs: [FreeCostItem] }),
                    result, "m_Reward", "A tier's prizes must be free: nothing waits for their purchase.");
                break;
            case RoomLevelData upgrade:
                Require(
                    upgrade.RewardsList.All(item => item is null or { Costs: [FreeCostItem] }),
                    result, "m_Reward", "A room's rewards must be free: the beans have paid for them.");
                Require(upgrade.HasReward, result, "m_Reward", "An upgrade without a reward never gives the ship back.");
                break;
            case Quest quest:
                CheckQuest(quest, result);
                CheckCostumeTags(quest, result);
                break;
            // Matches only a row that has its meta data; a row without it is not checked here.
            case LevelMetaTable.Element { Meta: { } meta } row:
                CheckMeta(row, meta, result);
                break;
            case CurrencyBTable.Element row:
                Require(row.CurrencyBType != null, result, "m_Path", $"There is no kind of bean at {row.Path}.");
                break;
            // Rules that concern a collection as a whole, not a single record, are left to
            // CheckWhole.
            case StaticDataCache collection:
                CheckWhole(collection, result);
                break;
        }
    }
}
