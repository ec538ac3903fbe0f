namespace Zimbler.Lifecycle;

/// <summary>Shows the beans of the level's planet. It lasts for one summary: switched off, it destroys its object.</summary>
public sealed class SummaryScreenFilling : Component
{
    [Authored] private CanvasImage? m_FillingImage;

    protected override void OnStart() => m_FillingImage?.Sprite = GeneratedTrackManager.Instance.CurrentLevelField?.Sector.Planet.CurrencyBType?.UIImage;

    protected override void OnDisable() => SceneObject.Destroy();
}
