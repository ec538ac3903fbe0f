/*
 * Sends the animators the moves of the quest list and holds at most one wait for a click on the
 * quest icon. WaitForQuestIconClick stores the callback and blocks the map.
 * TryQuestIconClickOverride ends the wait and runs the callback, while DropQuestIconWait ends it
 * without running it.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

// The moves of the quest list, which fills itself, and the story's wait for a click on its icon.
public sealed partial class NavigationHUD
{
    [Authored] private LevelSelectQuestsUI m_Quests = null!;
    [Authored] private SceneObject m_ArrowAlertTemplate = null!;

    private SceneObject? m_ArrowAlert;
    private Action? m_QuestIconClickOverride;
    private bool m_QuestIconClickOverrideShowQuests;

    public bool WaitsForQuestIcon => m_QuestIconClickOverride != null;

    public void DoQuestIn()
    {
        MoveQuests("QuestsIn", instead: "QuestsOut");
        m_StellaAnimator.SetTrigger("QuestOut");
        m_StellaAnimator.SceneObject.SetActive(false);
    }

    public void DoQuestOut()
    {
        MoveQuests("QuestsOut", instead: "QuestsIn");
        // Switched on before its triggers are set, because an animator loses what it was told
        // while it is hidden.
        m_StellaAnimator.SceneObject.SetActive(true);
        m_StellaAnimator.SetTrigger("QuestIn");
        PlayUncollectedQuests(m_Quests.IconCalls);
    }

    public void DoNoInfo() => m_Animator.SetInteger("InfoState", 0);

    public void DoQuestInfo() => m_Animator.SetInteger("InfoState", 1);

    public void DoMoreInfo() => m_Animator.SetInteger("InfoState", 2);

    public void DoQuestComplete(int slot) => m_Animator.SetTrigger($"QuestComplete{slot}");

    public void DoNewQuest() => m_Animator.SetTrigger("NewQuest");

    public void PlayUncollectedQuests(bool uncollected)
    {
        m_StellaAnimator.SetBool("UncollectedQuests", uncollected);
        m_Animator.SetBool("UncollectedQuests", uncollected);
    }

    /// <summary>Points at the quest icon, and takes the map from the player until he has clicked it. The list gives swiping back when it closes.</summary>
    public void WaitForQuestIconClick(bool showQuestsOnPress, Action? callback)
    {
        if (callback == null)
        {
            return;
        }

        // A new wait replaces an older one, whose arrow goes and whose callback is not run.
        DropQuestIconWait();
        m_ArrowAlert = m_ArrowAlertTemplate.Copy(m_StellaAnimator.Transform.Parent);
        SetUIInput(false);
        Map.AllowSwiping = Map.AllowClicking = false;
        (m_QuestIconClickOverride, m_QuestIconClickOverrideShowQuests) = (callback, showQuestsOnPress);
    }

    /// <summary>True when the click was waited for and is not to open the list.</summary>
    public bool TryQuestIconClickOverride()
    {
        if (m_QuestIconClickOverride is not { } callback)
        {
            return false;
        }

        bool consumed = !m_QuestIconClickOverrideShowQuests;
        // Ended before the callback runs, so that the callback can begin another wait without
        // having it cleared here.
        EndQuestIconWait();
        callback();
        return consumed;
    }

    private void DropQuestIconWait()
    {
        if (WaitsForQuestIcon)
        {
            EndQuestIconWait();
            // No list opens after a dropped wait, so nothing else would give swiping back.
            Map.AllowSwiping = true;
        }
    }

    private void EndQuestIconWait()
    {
        m_QuestIconClickOverride = null;
        m_ArrowAlert?.Destroy();
        SetUIInput(true);
        Map.AllowClicking = true;
    }

    private void MoveQuests(string trigger, string instead)
    {
        // A trigger that was not yet used up would stay set and play the opposite move later.
        m_Animator.ResetTrigger(instead);
        m_Animator.SetTrigger(trigger);
        // These two views get a second trigger of their own, such as QuestsIn_Planet. The other
        // views get just the plain one.
        if (Map.CurrentView is View.Planet or View.Sector)
        {
            m_Animator.SetTrigger($"{trigger}_{Map.CurrentView}");
        }
    }
}
