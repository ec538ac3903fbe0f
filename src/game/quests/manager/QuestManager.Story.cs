/*
 * Introduces story tasks aboard the ship and passes on extra task shortcuts.
 * TryLaunchQuestForCharacter takes the character's first active quest whose intro is unshown and
 * gives it to DoQuestIntro, which marks it as told in the closing callback. OnStart fetches the
 * icons component; until then the shortcut list is empty.
 */
namespace Zimbler.Quests;

// Tasks on the ship: the crew tells them, and the strip shows them.
public sealed partial class QuestManager
{
    private ExtraTaskIcons? m_ExtraTaskIcons;

    public static void DoQuestIntro(Quest quest, Action? callback = null)
    {
        StoryScene.HideStrip();
        new ActionChain().Play(quest.StoryData?.ClickActions, () => [quest.GetCompleteSubTaskCount, quest.GetTotalSubTaskCount], () =>
        {
            // Set and saved before the hub refreshes, so that UntoldQuestOf no longer offers this
            // quest to whatever the refresh or the callback asks.
            quest.IntroShown = true;
            KestraneSaveFile.Instance.Save();
            StoryScene.ShowStrip();
            ShipHubController.Instance.ForceRefreshQuests();
            callback?.Invoke();
        });
    }

    public IEnumerable<TaskShortcutData> GetAdditionalTaskShortcuts() => m_ExtraTaskIcons?.GetAdditionalTaskShortcuts() ?? [];

    /// <summary>Lets him tell his first untold task, if he has one.</summary>
    public bool TryLaunchQuestForCharacter(ShipHubController.ShipCharacters character)
    {
        if (UntoldQuestOf(character) is not { } quest)
        {
            return false;
        }

        DoQuestIntro(quest);
        return true;
    }

    protected override void OnStart()
    {
        m_ExtraTaskIcons = GetComponent<ExtraTaskIcons>();
        if (m_ExtraTaskIcons == null)
        {
            Logger.Error("QuestManager needs ExtraTaskIcons component to work properly");
        }
    }
}
