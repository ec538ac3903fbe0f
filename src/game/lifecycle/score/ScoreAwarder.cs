/*
 * Turns one event on its object, such as a kill or a button press, into points, a floating text, a
 * push on the speed meter and a log entry. Award does all of this through the player's
 * ScoreManager, taking the values either from the category's defaults or from the fields here.
 */
namespace Zimbler.Lifecycle;

/// <summary>Makes its object worth points, and a push on the speed meter.</summary>
public sealed class ScoreAwarder : Component
{
    /// <summary>
    /// Not a lock-on tier: the percentage lookup clamps it to the first entry, and AddEnemyShotTier
    /// ignores it.
    /// </summary>
    private const int NoTier = -1;

    /// <summary>A share of the window's height. From higher up, the points for a far target would rise behind the HUD.</summary>
    private const float HighestPoints = 0.68f;

    [Authored] private eCategory m_Category;
    [Authored] private bool m_UseCategoryDefaults = true;

    /// <summary>One for each lock-on tier, from tier 1.</summary>
    [Authored] private float[] m_Percentages = [];
    [Authored] private int m_SpeedBoost;

    public enum eCategory
    {
        KillEnemy,
        Button,
        Switch,
        CoinFormation,
        Trampoline,
        Checkpoint,
        SpecialPickup,
    }

    public float Percentage => m_Percentages.Length > 0 ? m_Percentages[0] : 100f;

    public eCategory Category => m_Category;

    public ScoreManager ScoreManager => PlayerController.Instance.ScoreManager;

    [Callable]
    public void Award() => Award(Transform.Position, NoTier);

    public void Award(Vector3 scoreTextPosition, int percentageTier)
    {
        // The points come before the push on the meter, so they count with the multiplier held
        // until now. An object with its own values but no percentages is worth 100 percent.
        int points = m_UseCategoryDefaults
            ? ScoreManager.AddCategoryDefaultScore(m_Category, percentageTier)
            : ScoreManager.AddScore(m_Percentages.Length > 0 ? DefaultScoreValues.ForTier(m_Percentages, percentageTier) : Percentage);
        ShowPoints(scoreTextPosition, points, Math.Max(percentageTier, 0));

        if (m_UseCategoryDefaults)
        {
            ScoreManager.AddCategoryDefaultSpeedMeter(m_Category);
        }
        else
        {
            ScoreManager.AddSpeedMeter(m_SpeedBoost);
        }

        // Trampolines and buttons are logged for quests and kills are counted by tier; the other
        // categories only score.
        if (m_Category is eCategory.Trampoline or eCategory.Button)
        {
            QuestManager.LevelQuestLog.LogInteractObject(
                m_Category == eCategory.Button ? QuestInteractXObjects.eObjectType.Button : QuestInteractXObjects.eObjectType.Trampoline);
        }
        else if (m_Category == eCategory.KillEnemy)
        {
            ScoreManager.AddEnemyShotTier(percentageTier);
        }
    }

    /// <summary>
    /// The fraction is cut off, so 3.9 becomes meter level 3.
    /// </summary>
    public void SetDashSpeed(float speed) => ScoreManager.SetDashSpeed((int)speed);

    public void FinishDashSpeed() => ScoreManager.SetOldSpeedMeterLevel();

    private static void ShowPoints(Vector3 position, int points, int tier)
    {
        // Without the text display or a camera nothing is drawn, but Award has already added the
        // points.
        if (UIGameElements.DynamicScoreText is not { } texts || MainCamera.Instance == null)
        {
            return;
        }

        Vector3 inView = MainCamera.Instance.DefaultCamera.WorldToViewport(position);
        // Viewport heights run from 0 to 1: a target at 0.9 shows its points at 0.68, one at 0.4
        // stays at 0.4.
        float y = MathF.Min(inView.Y, HighestPoints);
        // A hit with a tier shows event points in place of the score while the event is counting.
        // If the event gives 0 for that tier, no text appears.
        if (tier < 1 || EventManager.Counting<A01Event>(EventID.A01) is not { } hits)
        {
            texts.CreateViewportSpaceScoreText(inView.X, y, points, tier);
        }
        else if (hits.GetMultiplier(tier, true) is not 0 and int eventPoints)
        {
            texts.CreateViewportSpaceEventPointText(inView.X, y, eventPoints, tier);
        }
    }
}
