namespace Zimbler.Level;

/// <summary>Its object is there only until the level has been played once.</summary>
public sealed class HideObjectOnCompleted : Component
{
    protected override void OnStart() => SceneObject.SetActive(!LevelHelpers.HasBeenPlayed);
}
