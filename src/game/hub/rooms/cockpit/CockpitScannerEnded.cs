namespace Zimbler.Hub;

/// <summary>On the navigation machine's scanning state.</summary>
public sealed class CockpitScannerEnded : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => animator.GetComponent<NavigationMachine>()?.PostScanFunctionality();
}
