/*
 * Plays its first clip when its level's sector view begins, and its second when that view ends.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>Out while its level can be chosen.</summary>
public sealed class LevelDecoration : BaseDecoration
{
    [Authored] private LevelInstance? m_Level;

    protected override MapPlace? Place => m_Level ?? GetComponentInParent<LevelInstance>();

    protected override bool ShowsIn(View view) => view == View.Sector;
}
