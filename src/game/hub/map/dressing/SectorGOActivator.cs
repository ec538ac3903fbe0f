using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>On while its sector is seen from near.</summary>
public sealed class SectorGOActivator : BaseGOActivator
{
    [Authored] private SectorInstance? m_Sector;

    protected override MapPlace? Place => m_Sector ?? GetComponentInParent<SectorInstance>();

    protected override bool ShowsIn(View view) => view == View.Sector;
}
