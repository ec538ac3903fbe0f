namespace Zimbler.StandIns;

/// <summary>Stands in for the hero's cannon: it never fires.</summary>
public sealed class ProjectileCannon : Component
{
    public bool CanShoot => PlayerController.Instance.GameRunning && ZimblerGame.ShootingAllowed;

    public void ClearAll()
    {
    }
}
