/*
 * Follows the sector view of the authored level, or else of the level found among its parents.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>On while its level can be chosen.</summary>
public sealed class LevelGOActivator : BaseGOActivator
{
    [Authored] private LevelInstance? m_Level;

    protected override MapPlace? Place => m_Level ?? GetComponentInParent<LevelInstance>();

    protected override bool ShowsIn(View view) => view == View.Sector;
}
