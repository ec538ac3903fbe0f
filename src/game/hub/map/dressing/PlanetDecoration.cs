/*
 * Plays its second clip as soon as the planet view ends, even when the way leads on to a sector.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>Out while its planet is seen whole.</summary>
public sealed class PlanetDecoration : BaseDecoration
{
    [Authored] private PlanetInstance? m_Planet;

    protected override MapPlace? Place => m_Planet ?? GetComponentInParent<PlanetInstance>();

    protected override bool ShowsIn(View view) => view == View.Planet;
}
