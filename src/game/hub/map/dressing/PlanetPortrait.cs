namespace Zimbler.Hub;

/// <summary>
/// Whenever it comes on, it takes a picture of a planet as the map shows it. Where a planet is one thing among many, this stands for it: the globe
/// has too many triangles.
/// </summary>
public sealed class PlanetPortrait : Component
{
    /// <summary>A camera, and below it one child for each planet.</summary>
    [Authored] private Camera m_Studio = null!;

    /// <summary>The name of the child. None: the planet on which the player is.</summary>
    [Authored] private string m_Planet = "";
    [Authored] private RenderTexture m_Picture = null!;

    protected override void OnEnable() => StartRoutine(TakeOnceBuilt());

    private IEnumerator<Wait> TakeOnceBuilt()
    {
        // While the game starts, other cores still build the globes, and no camera sees a scene.
        while (World.Doors.Workshop is { IsBusy: true } or { Pace: not WorkshopPace.Usual })
        {
            yield return Wait.NextFrame;
        }

        Take();
    }

    private void Take()
    {
        Camera studio = m_Studio.Copy();
        Transform planets = studio.Transform.GetChild(0);
        Transform? shown = m_Planet != "" ? planets.Find(m_Planet) : planets.GetChild(Maths.Clamp(GameProgress.Instance.CurrentPlanet, 0, planets.ChildCount - 1));
        for (int i = 0; i < planets.ChildCount; i++)
        {
            planets.GetChild(i).SceneObject.SetActive(planets.GetChild(i) == shown);
        }

        // Drawn larger and then made smaller, it has smooth edges.
        int enlargement = Quality.SmoothEdges ? 2 : 1;
        var film = new RenderTexture { Name = "Film", Width = m_Picture.Width * enlargement, Height = m_Picture.Height * enlargement };
        studio.Target = film;
        studio.Render();
        studio.SceneObject.SetActive(false);
        studio.SceneObject.Destroy();
        ImageEffect.Copy(film, m_Picture);
        film.Release();
    }
}
