namespace Zimbler.Economy;

/// <summary>When the wheel's celebration is over, the prize is shown.</summary>
public sealed class ReplicatorWheelOutroState : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => animator.GetComponent<PrizeWheel>()?.OnFinish();
}
