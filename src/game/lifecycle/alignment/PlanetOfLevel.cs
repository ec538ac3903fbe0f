namespace Zimbler.Lifecycle;

/// <summary>Shows the one of its children that is the chosen level's planet. The last child is for the special levels.</summary>
public sealed class PlanetOfLevel : Component
{
    protected override void OnEnable()
    {
        LevelField? level = GameController.Instance != null ? GameController.Instance.CurrentLevelField : null;
        int last = Transform.ChildCount - 1;
        int shown = level == null || LevelManager.Instance.IsSpecialLevel(level) ? last : Math.Min(level.Sector.Planet.Index, last);
        for (int i = 0; i <= last; i++)
        {
            Transform.GetChild(i).SceneObject.SetActive(i == shown);
        }
    }
}
