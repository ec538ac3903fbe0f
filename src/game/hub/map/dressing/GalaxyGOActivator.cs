/*
 * Gives BaseGOActivator a planet and the galaxy view, so the object is switched off when that view
 * ends.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>On while the galaxy is shown.</summary>
public sealed class GalaxyGOActivator : BaseGOActivator
{
    [Authored] private PlanetInstance? m_Planet;

    protected override MapPlace? Place => m_Planet ?? GetComponentInParent<PlanetInstance>();

    protected override bool ShowsIn(View view) => view == View.Galaxy;
}
