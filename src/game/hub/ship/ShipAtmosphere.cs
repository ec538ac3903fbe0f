namespace Zimbler.Hub;

/// <summary>Whenever the ship's camera comes on: the ship's light and music, and the current planet behind it.</summary>
public sealed class ShipAtmosphere : Component
{
    [Authored] private StandardShaderSettings m_Lighting = null!;

    /// <summary>One child for each planet.</summary>
    [Authored] private Transform m_Planets = null!;

    protected override void OnEnable()
    {
        StandardShaderController.Instance.Settings = m_Lighting;
        ShipHubController.Instance.StartShipMusic();
        int current = Maths.Clamp(GameProgress.Instance.CurrentPlanet, 0, m_Planets.ChildCount - 1);
        for (int i = 0; i < m_Planets.ChildCount; i++)
        {
            m_Planets.GetChild(i).SceneObject.SetActive(i == current);
        }
    }
}
