/*
 * Holds the rules for single records of the shipped data. DataValidator is given CheckRecord as
 * its callback; that method tests the pictures first, then picks the rule by the record's runtime
 * type and passes it on to helpers such as CheckLevel, CheckEvent, CheckMeta or CheckQuest. They
 * report through the ValidationResultBuilder, which names the field, and Read later adds the file.
 * The rules look things up in the managers and tables, so those must be loaded and all files
 * readable before they run.
 */
namespace Tests;

// What one record asks of the rest of the data.
public sealed partial class ShippedDataCheck
{
    /// <summary>A level's record keeps what was found in it in 64 bits.</summary>
    private const int MostFindsInLevel = 64;

    /// <summary>
    /// Looks the level up by its indices in the loaded galaxy, so a well-formed record that points
    /// at nothing is still reported.
    /// </summary>
    private static void CheckLevel(LevelDefinition level, ValidationResultBuilder result) =>
        result.Require(level.FindLevel(Galaxy) != null, "", $"The galaxy has no {level}.");

    /// <summary>
    /// EventID.None means that no event is asked for and passes without a lookup.
    /// </summary>
    private static void CheckEvent(EventID id, ValidationResultBuilder result, string field) => result.Require(
        id == EventID.None || EventDataManager.Instance.GetEventByID(id) != null, field, $"The calendar has no event {id}.");

    private static void CheckStoreItem(StoreItemIDField field, ValidationResultBuilder result)
    {
        // An optional field may be empty; a required one has been reported already.
        if (field.IsSet && result.Valid)
        {
            // Validate tests the guid itself. The store is asked only if that passed, so a
            // mistyped guid gives one message instead of two; a valid guid that no item in the
            // store carries gets the second message.
            field.Validate(result);
            result.Require(!result.Valid || field.StoreItem != null, "", $"The store has no item {field.Guid}.");
        }
    }

    private static void CheckMeta(LevelMetaTable.Element row, LevelMeta meta, ValidationResultBuilder result)
    {
        result.Require(meta.Name.Length > 0, "m_Meta.m_Name", "A level needs a name.");
        // The count includes the row itself, so one match is right and two mean a shared name.
        result.Require(
            LevelMetaTable.MetaTableAsset!.Elements.Values.Count(other => other.Meta?.Name == meta.Name) <= 1,
            "m_Meta.m_Name", $"Another level is called {meta.Name} too.");
        CheckTextKey(meta.LocalisedNameEnum, result, "m_Meta.m_LocalisedName");
        // A level that is not shipped needs only its name and its text key. Its scene, theme and
        // drop bucket may still be missing.
        if (!meta.IsShipped)
        {
            return;
        }
        result.Require(Content.Files.Contains(row.Path), "m_Path", $"There is no scene {row.Path}.");
        // The theme is found by its file name in whichever folder it lies. The leading slash makes
        // the whole name match, not just its end.
        result.Require(
            Content.Files.Any(file => file.EndsWith($"/{meta.ThemeName}.asset", StringComparison.Ordinal)),
            "m_Meta.m_ThemeName", $"There is no theme {meta.ThemeName}.");
        // The bundle's name matters only for levels that are included through a bundle; the others
        // may leave it empty.
        result.Require(
            meta.IncludeMethod != LevelIncludeMethod.AssetBundle || !string.IsNullOrEmpty(meta.AssetBundleName),
            "m_Meta._assetBundleName", "A level in a bundle needs the bundle's name.");
        result.Require(
            ResourceManager.Instance.HasBucket(meta.ResourceDropRateBucket),
            "m_Meta.m_ResourceDropRateBucket", $"There is no drop bucket \"{meta.ResourceDropRateBucket}\".");
        // Equal speeds are allowed and give a level of constant speed.
        result.Require(meta.MinVelocity <= meta.MaxVelocity, "m_Meta.m_MaxVelocity", "Is below the lowest speed.");
        // The larger of the two counts is compared, not their sum: 64 beans and 64 secret routes
        // pass, while 65 of either fail.
        result.Require(
            Math.Max(meta.ZimbleBeanInLevel, meta.SecretRoutesInLevel) <= MostFindsInLevel,
            "m_Meta", $"A level holds at most {MostFindsInLevel} beans or secret routes.");
    }

    /// <summary>
    /// Each rule adds its own problem, so a quest that breaks several is reported for all of them.
    /// Most rules depend on the category, because the same kind of task may be right as a story
    /// task and impossible as a sector mission.
    /// </summary>
    private static void CheckQuest(Quest quest, ValidationResultBuilder result)
    {
        // The list pattern looks at the first condition only, and it also fails on an empty list.
        // Further conditions may follow in any order.
        result.Require(
            quest.Category != Quest.eCategory.SectorMission || quest.AppearanceTriggers is [SectorUnlockedAppearanceTrigger, ..],
            "m_Conditions", "A sector mission's first condition must be SectorUnlocked.");
        // MissionLevel is null when no condition of the quest tells which level it belongs to.
        result.Require(
            quest.Category != Quest.eCategory.LevelMission || quest.MissionLevel != null,
            "m_Conditions", "A level mission needs a CurrentLevel or LevelUnlocked condition.");
        result.Require(quest.Category != Quest.eCategory.StoryTask || quest.StoryData != null, "m_StoryData", "A story task needs it.");
        result.Require(
            quest is not (QuestCollectXEnemyPickups or QuestCollectCollectibles or QuestUseXAbility
                or QuestPopXBubbles or QuestFindXShipObjects),
            "", $"Nothing in the game counts a task of the kind {quest.QuestType}.");
        // These kinds are fine as story tasks, so the mistake lies in the category and is reported
        // there.
        result.Require(
            quest.Category == Quest.eCategory.StoryTask || quest is not (QuestOpenReplicator or QuestSpendXCurrency or QuestUpgradeCostume),
            "m_Category", $"A task of the kind {quest.QuestType} is only counted as a story task.");
        result.Require(
            quest.Category != Quest.eCategory.SectorMission || quest is not IQuestProgressOverride,
            "m_Category", $"A task of the kind {quest.QuestType} reads its progress from the game's state: it cannot be a sector mission.");
        if (quest is QuestReachXMultiplier reach)
        {
            // The limit is read from the score manager on the hero's rig, so a change to the rig
            // moves this rule with it. With a highest factor of 8, a quest for 8X passes and one
            // for 9X fails.
            int highest = Content.Load<SceneObject>("hero/rig")!.GetComponentInChildren<ScoreManager>(includeInactive: true)!.HighestUnboostedFactor;
            result.Require(reach.MultiplierLevel <= highest, "m_MultiplierLevel", $"The hero gets no further than {highest}X.");
        }
        // The guid must be in the table before the quest is asked whether it is a rescue.
        if (QuestIDTable.Exists(quest.ID) && QuestDataValidator.IsRescue(quest))
        {
            // One message covers the whole chain: a quest of another kind, a level that the galaxy
            // lacks, a level without meta and a level without a rescued character all end in null.
            result.Require(
                (quest as QuestCompleteSpecificLevel)?.LevelToComplete.FindLevel(Galaxy)?.Meta?.RescueCharacter != null,
                "", $"Quest {quest} must be the finishing of a level in which someone is rescued.");
        }
        if (quest is QuestScanPlanet scan)
        {
            // Either lookup may give null, so an unknown system is reported in the same way as an
            // unknown planet.
            result.Require(Galaxy.Find(scan.SolarSystem)?.Find(scan.Planet) != null, "m_Planet", "The galaxy has no such planet.");
        }
    }

    /// <summary>
    /// Gives a pair of answers, picture and model, where true also stands for "not needed". Rewards
    /// and costs need only a picture, a free cost needs neither, and records of other kinds pass
    /// untouched.
    /// </summary>
    private static void CheckPictures(object record, ValidationResultBuilder result)
    {
        var (picture, model) = record switch
        {
            StoreItem item => (item.Get2DTemplatePath != null, item.Get3DTemplatePath() != null),
            RewardItem reward => (reward.SpriteTemplatePath != null, true),
            CostItem cost and not FreeCostItem => (cost.Get2DTemplatePath != null, true),
            _ => (true, true),
        };
        result.Require(picture, "m_2DSpriteTemplatePath", "Needs a picture.");
        result.Require(model, "m_3DMeshTemplatePath", "Needs a model.");
    }

    /// <summary>
    /// Dispatches on the runtime type, and the first case that matches wins. A record that matches
    /// no case gets only the picture check.
    /// </summary>
    private void CheckRecord(object record, ValidationResultBuilder result)
    {
        CheckPictures(record, result);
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
                // A sector has no level index of its own, so its first level, 0, stands for it in
                // the lookup.
                CheckLevel(new LevelDefinition(held.SolarSystem, held.Planet, held.Sector, 0), result);
                break;
            case SectorAppearanceTrigger condition:
                result.Require(condition.IsValid, "", "The galaxy has no such sector.");
                break;
            case PlanetStoreCondition condition:
                result.Require(condition.Planet != null, "", "The galaxy has no such planet.");
                break;
            // The pattern also takes the guid out of the nested field. A condition whose QuestID
            // is null does not match and passes here.
            case TaskCompleteAppearanceTrigger { QuestID.Guid: var guid }:
                var quests = QuestDataManager.Instance.AllQuests;
                result.Require(quests.Any(quest => quest.ID == guid), "m_QuestID", $"There is no quest {guid}.");
                break;
            case FlowCheckpointAppearanceTrigger { CheckpointId: var id }:
                var group = CheckpointTable.Instance.GetCheckpointGroup(id);
                result.Require(group != null, "m_CheckpointId", $"There is no checkpoint group {id}.");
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
                // The pattern asks for exactly one cost, which must be free. An empty list of
                // costs fails as well as a second cost beside the free one, while an empty place
                // among the items is passed over.
                result.Require(
                    tier.Items.All(item => item is null or { Costs: [FreeCostItem] }),
                    "m_Reward", "A tier's prizes must be free: nothing waits for their purchase.");
                break;
            case RoomLevelData upgrade:
                result.Require(
                    upgrade.RewardsList.All(item => item is null or { Costs: [FreeCostItem] }),
                    "m_Reward", "A room's rewards must be free: the beans have paid for them.");
                result.Require(upgrade.HasReward, "m_Reward", "An upgrade without a reward never gives the ship back.");
                break;
            case Quest quest:
                CheckQuest(quest, result);
                CheckCostumeTags(quest, result);
                break;
            // Matches only when the row has a meta, so CheckMeta can rely on it being there.
            case LevelMetaTable.Element { Meta: { } meta } row:
                CheckMeta(row, meta, result);
                break;
            case CurrencyBTable.Element row:
                result.Require(row.CurrencyBType != null, "m_Path", $"There is no kind of bean at {row.Path}.");
                break;
            case StaticDataCache collection:
                CheckWhole(collection, result);
                break;
        }
    }
}
