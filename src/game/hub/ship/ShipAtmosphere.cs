namespace Zimbler.Hub;

/// <summary>Whenever the ship's camera comes on: the ship's light and music, and the current planet behind it.</summary>
public sealed class ShipAtmosphere : Component
{
    [Authored] private StandardShaderSettings m_Lighting = null!;

    /// <summary>One child for each planet.</summary>
    [Authored] private Transform m_Planets = null!;

    /// <summary>Of one child for each planet, leaves only that on which the player is.</summary>
    public static void ShowCurrentPlanet(Transform planets)
    {
        int current = Maths.Clamp(GameProgress.Instance.CurrentPlanet, 0, planets.ChildCount - 1);
        for (int i = 0; i < planets.ChildCount; i++)
        {
            planets.GetChild(i).SceneObject.SetActive(i == current);
        }
    }

    protected override void OnEnable()
    {
        StandardShaderController.Instance.Settings = m_Lighting;
        ShipHubController.Instance.StartShipMusic();
        ShowCurrentPlanet(m_Planets);
    }
}
