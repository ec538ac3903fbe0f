/*
 * Makes up the tasks that depend on the current state of the game, such as a new costume or an
 * unspent token. The public method checks that the hub exists and the wardrobe's room is open,
 * then walks Candidates, which yields null for a hint that is not due; OfType drops those nulls.
 * Candidates is an iterator, so each condition is read only when the caller's enumeration reaches
 * it. Hint uses one condition twice: to decide whether to offer the task, and later, inverted, to
 * tell whether it is complete.
 */
using static Zimbler.Hub.ShipHubController;
using static Zimbler.Quests.StoryQuestData;
using static Zimbler.Quests.StoryQuestFocusOnObject;

namespace Zimbler.Hub;

/// <summary>The strip's tasks that nobody wrote down: they follow from the state of the game.</summary>
public sealed class ExtraTaskIcons : Component
{
    public const string NewCostumeIdentifier = "NewCostumeTask";
    public const string CostumeUpgradeIdentifier = "CostumeUpgradeTask";
    public const string ReplicatorTokenIdentifier = "ReplicatorTokenTask";
    public const string StoreOfferIdentifier = "StoreOfferTask";
    public const string ReplicatorCostumesIdentifier = "ReplicatorCostumesTask";

    /// <summary>The strip replaces it with an order of its own.</summary>
    private const int QuestPriority = 4;

    [Authored] private TaskShortcutIcons m_Icons = null!;

    private static ShipHubController Hub => ShipHubController.Instance;

    public static bool HasReplicatorTokens(out eIconType icon)
    {
        // Needs a value up front, because the && below skips the call that fills it when the room
        // is missing or of another type.
        ReplicatorRoom.eReplicatorColour colour = default;
        bool hasTokens = Hub.GetShipRoomByID(ReplicatorRoomID) is ReplicatorRoom room && room.CurrentStandardReplicatorType(out colour);
        // The icon is set even when the answer is false: no tokens, or a colour not listed here,
        // gives the plain machine.
        icon = (hasTokens, colour) switch
        {
            (true, ReplicatorRoom.eReplicatorColour.Silver) => eIconType.ReplicatorNewSilver,
            (true, ReplicatorRoom.eReplicatorColour.Gold) => eIconType.ReplicatorNewGold,
            (true, ReplicatorRoom.eReplicatorColour.Prism) => eIconType.ReplicatorNewPrism,
            _ => eIconType.Replicator,
        };
        return hasTokens;
    }

    /// <summary>There are none until the wardrobe's room is open: a newcomer has enough to look at.</summary>
    public IEnumerable<TaskShortcutData> GetAdditionalTaskShortcuts() =>
        Hub != null && Hub.ShipRoomUnlocked(CostumeRoomID) ? Candidates().OfType<TaskShortcutData>() : [];

    private IEnumerable<TaskShortcutData?> Candidates()
    {
        yield return Hint(
            NewCostumeIdentifier, eIconType.FashionistaNewCostume, ShipCharacters.Fashionista, LocalisationEnum.StoryTask_NewCostumeAvailable,
            eObject.CostumePodium, () => CharacterManager.Instance.AnyNewCostumes);
        yield return Hint(
            CostumeUpgradeIdentifier, eIconType.FashionistaUpgrade, ShipCharacters.Fashionista, LocalisationEnum.StoryTask_CostumeUpgrade,
            eObject.CostumePodium, () => CharacterManager.Instance.ReadyToUpgradeCharacterIndex != -1);
        // These tasks come ready made and skip the isDue test of Hint. With no current event,
        // their source is not asked at all.
        foreach (TaskShortcutData task in EventManager.Instance.CurrentEvents.Length > 0 ? EventManager.Instance.GetCurrentEventTaskIcons() : [])
        {
            yield return task;
        }

        // Read once per enumeration and captured by both conditions below, so a task keeps this
        // answer for its lifetime. The token and bucket checks beside it are asked afresh each
        // time.
        bool hasWheel = Hub.ShipRoomUnlocked(ReplicatorRoomID);
        // Only the icon matters here, so the result is ignored. The condition asks again for the
        // tokens themselves.
        HasReplicatorTokens(out eIconType token);
        yield return Hint(
            ReplicatorTokenIdentifier, token, ShipCharacters.GameshowHost, LocalisationEnum.StoryTask_ReplicatorTokenAvailable,
            eObject.Replicator, () => hasWheel && HasReplicatorTokens(out _));
        // No machine belongs to this one, so Hint adds no action that focuses on an object.
        yield return Hint(
            StoreOfferIdentifier, eIconType.Shop, ShipCharacters.AI, LocalisationEnum.StoryTask_NewShopOffers,
            null, () => MiscData.Instance.StorePlayerData.HasUnseenOffers && GameController.Instance.CheckComplete(0, 0, 3));
        yield return Hint(
            ReplicatorCostumesIdentifier, eIconType.ReplicatorNewCostumes, ShipCharacters.GameshowHost, LocalisationEnum.StoryTask_NewReplicatorCostumes,
            eObject.Replicator, () => hasWheel && ReplicatorItemsManager.Instance.ReplicatorBucketsChanged);
        yield return GetServerMessageTask();
    }

    /// <summary>Somebody says a line and shows a machine, for as long as that is due. It pays nothing.</summary>
    private Custom_TaskShortcutData? Hint(string id, eIconType icon, ShipCharacters speaker, LocalisationEnum line, eObject? machine, Func<bool> isDue)
    {
        if (!isDue())
        {
            return null;
        }

        var task = new Custom_TaskShortcutData(QuestPriority, m_Icons.GetSprite(icon), speaker, Texts.Of(line), id) { HasReward = false };
        // The condition is kept and called again later, so it has to read live state rather than a
        // value worked out beforehand. The costume hint, for example, counts as complete once
        // AnyNewCostumes turns false.
        task.SetCheckIfComplete(() => !isDue());
        if (machine != null)
        {
            task.AddNarrativeAction(new StoryQuestFocusOnObject(machine.Value));
        }

        return task;
    }

    private ServerMessage_TaskShortcutData? GetServerMessageTask()
    {
        // Gives nothing without a pending message, or while the save file cannot be written. The
        // top message is therefore read only when there is one.
        if (GameSparksMessages.Current is not { HasPendingMessages: true } messages || !KestraneSaveFile.Instance.CanSave)
        {
            return null;
        }

        GameSparksMessages.ServerMessage message = messages.GetMessageTop();
        string text = message.TextLocalisationId;
        // The text is looked up only if it is marked as a key and the key exists. Otherwise it is
        // shown as it came.
        bool isKey = message.TextIsLocalisationKey && LocalisationManager.Instance.HasLocalisation(text);
        return new ServerMessage_TaskShortcutData(message.MessageId, m_Icons, eIconType.ExclamationMark, isKey ? Texts.Of(text) : text);
    }
}
