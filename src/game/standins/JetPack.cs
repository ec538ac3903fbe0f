namespace Zimbler.StandIns;

/// <summary>Stands in for the jet pack that the hero wears in a dash.</summary>
public static class JetPack
{
    public static void DeactivateJetPack()
    {
    }

    public static void ActivateJetPack()
    {
    }
}
