namespace Zimbler.Level;

/// <summary>Tells the hero where a finish is, so that he does not dash past it.</summary>
public sealed class FinishPointPosition : Component
{
    protected override void OnStart()
    {
        if (PlayerController.Instance != null)
        {
            PlayerController.Instance.AddFinishPointPosition(Transform.Position);
        }
    }
}
