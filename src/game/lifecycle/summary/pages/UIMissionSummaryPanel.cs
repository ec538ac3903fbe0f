/*
 * Shows the description and star of the mission that MissionSummaryState hands over.
 * SetupDescription has to come before Enter, which writes the stored text; an empty one hides
 * both.
 */
namespace Zimbler.Lifecycle;

/// <summary>The page of a mission that was met, with its star.</summary>
public sealed class UIMissionSummaryPanel : LevelSummaryUIPanel
{
    public const float TotalDescriptionTime = 1f;
    public const float WaitTimeAfterDescription = 1f;
    public const float TotalAnimationTime = TotalDescriptionTime + WaitTimeAfterDescription;

    [Authored] private SceneObject _starSceneObject = null!;
    [Authored] private Label _missionDescriptionText = null!;

    private string _missionDescription = "";

    public void SetupDescription(string description) => _missionDescription = description;

    public override void Enter()
    {
        base.Enter();
        Show(_missionDescription.Length > 0 && IsActiveAndEnabled);
    }

    /// <summary>
    /// Forgets the mission, so that a later Enter without a new description shows nothing.
    /// </summary>
    protected override void OnDisable()
    {
        _missionDescription = "";
        Show(false);
    }

    private void Show(bool hasMission)
    {
        _missionDescriptionText.Text = _missionDescription;
        _missionDescriptionText.SceneObject.SetActive(hasMission);
        // The star needs SagaEnable too; without it the description stands alone.
        _starSceneObject.SetActive(hasMission && GameController.Instance.SagaEnable);
    }
}
