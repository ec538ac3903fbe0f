namespace Zimbler.Hub;

/// <summary>Somebody of the crew speaks over the map, from beyond the window's edge. The AI, who is the map's guide, floats in beside the words.</summary>
public sealed class NarrativePlanetViewPopup : SpeechPopup
{
    [Authored] private SceneObject m_Guide = null!;

    public override void OnShow()
    {
        m_Guide.SetActive(Speaker != null && Speaker.ID == ShipHubController.ShipCharacters.AI);
        base.OnShow();
    }
}
