using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>Out from the approach to its planet until the galaxy is shown again.</summary>
public sealed class PlanetAndSectorDecoration : BaseDecoration
{
    [Authored] private PlanetInstance? m_Planet;

    protected override MapPlace? Place => m_Planet ?? GetComponentInParent<PlanetInstance>();

    protected override bool LastsUntilGalaxy => true;

    protected override bool ShowsIn(View view) => view is View.Planet or View.Sector;
}
