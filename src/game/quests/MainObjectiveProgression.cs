/*
 * Rebuilds the markers from scratch at each update by following the chain of levels from first to
 * last. Markers are placed by fractions of the bar's width, and the same step sets how far the bar
 * is filled. Closing the panel removes them again.
 */
namespace Zimbler.Quests;

/// <summary>A bar with a numbered marker for each level on the way to a goal, filled to just past the last one played.</summary>
public sealed class MainObjectiveProgression : UIPanel
{
    private const float GoalSize = 124f;

    [Authored] private SceneObject m_LevelCheckPoint = null!;
    [Authored] private Transform m_listCheckPoints = null!;
    [Authored] private Slider m_ProgressBar = null!;

    /// <param name="goal">Stands in place of the last level's marker.</param>
    public void UpdateProgression(LevelField first, LevelField last, Sprite? goal)
    {
        ClearMarkers();
        List<LevelField> levels = [first];
        // Also ends where a level has no successor, so the list can stop short of the last level.
        while (levels[^1].LevelIndex < last.LevelIndex && levels[^1].Next is { } next)
        {
            levels.Add(next);
        }

        // Four levels give a step of 0.25 and markers at 0.25, 0.5, 0.75 and 1.
        float step = 1f / Math.Max(last.LevelIndex - first.LevelIndex + 1, 1);
        // With no level played, the bar ends halfway to the first marker.
        float filled = step / 2f;
        for (int i = 0; i < levels.Count - (goal != null ? 1 : 0); i++)
        {
            bool played = levels[i].PersistentData.LevelPlayed;
            SceneObject marker = AddMarker(step * (i + 1), $"{levels[i].LevelIndex + 1}");
            marker.GetComponent<CanvasImage>()!.Colour = Style.Colour(played ? "gold" : "paper");
            // The furthest played level wins, even past unplayed ones; the second of four fills
            // 0.25 * 2.5 = 0.625, midway to the third marker.
            filled = played ? step * (i + 1.5f) : filled;
        }

        m_ProgressBar.Value = filled;
        if (goal != null)
        {
            SceneObject marker = AddMarker(1f, "");
            marker.GetComponent<RectTransform>()!.Size = new Vector2(GoalSize);
            marker.GetComponent<CanvasImage>()!.Sprite = goal;
        }
    }

    public override void OnPoppedFromStack() => ClearMarkers();

    private SceneObject AddMarker(float along, string text)
    {
        SceneObject marker = m_LevelCheckPoint.Copy(m_listCheckPoints);
        marker.GetComponent<RectTransform>()!.Anchor = new Vector2(along, 0.5f);
        marker.GetComponentInChildren<Label>()!.Text = text;
        return marker;
    }

    private void ClearMarkers() => m_listCheckPoints.DestroyChildren();
}
