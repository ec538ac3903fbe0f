using static Zimbler.Quests.StoryQuestData;

namespace Zimbler.Quests;

/// <summary>A message from the backend on the strip. Collecting it claims its gift.</summary>
public sealed class ServerMessage_TaskShortcutData(string messageId, TaskShortcutIcons icons, eIconType icon, string text) : TaskShortcutData
{
    public const string ID = "ServerMessage";

    private const ShipHubController.ShipCharacters SERVER_MESSAGE_CHARACTER = ShipHubController.ShipCharacters.AI;

    private const int LongestSpeech = 300;
    private const int LongestWord = 24;

    private readonly StoryQuestCharacterDialogue m_NarrativeAction = new(SERVER_MESSAGE_CHARACTER, ForBubble(text));
    private readonly ServerGift m_Gift = new(messageId);

    public bool HasReward { get; set; } = true;

    public override bool IsComplete => true;

    public override bool RewardCollected => !HasReward || m_Gift.RewardCollected;

    public override bool IntroShown { get; set; }

    public override Sprite? Icon => icons.GetSprite(icon);

    public override string Identifier => ID;

    public override void DoClickActions(Action? callback) => m_NarrativeAction.DoAction(callback, []);

    /// <summary>Its icon is ready to collect from the start, so the message is spoken here. The callback does not wait for the backend.</summary>
    public override void DoCollectActions(Action? callback) => DoClickActions(() =>
    {
        m_Gift.Collect(OnClaimed);
        callback?.Invoke();
    });

    public void ShowItemAward(AmountRewardItem item, eIconType picture, Action callback)
    {
        if (item.RewardAmount == 0)
        {
            callback();
        }
        else
        {
            UIManager.Instance.Push<RewardPopup>()?.InitialSetup(item, icons.GetSprite(picture), callback);
        }
    }

    // Whoever wrote it at the backend did not see the bubble. Lines break only between words.
    private static string ForBubble(string text)
    {
        IEnumerable<string> words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
            .SelectMany(word => word.Chunk(LongestWord)).Select(letters => new string(letters));
        string speech = string.Join(' ', words.Take(LongestSpeech));
        return speech.Length <= LongestSpeech ? speech : speech[..LongestSpeech] + "…";
    }

    private static void RefreshShip()
    {
        if (Hub != null)
        {
            Hub.ForceRefreshQuests();
            Hub.UpdateShipHUD();
        }
    }

    // A slow answer may find the player in a level. The gift is paid all the same, but no popup stops his run.
    private void OnClaimed(bool paid)
    {
        if (paid && Hub != null)
        {
            ShowItemAward(new CoinRewardItem(m_Gift.Coins), eIconType.Coin, () => ShowItemAward(new BlueCoinRewardItem(m_Gift.Gems), eIconType.Gems, RefreshShip));
        }
    }
}
