namespace Zimbler.Economy;

/// <summary>Once a won outfit has made its entrance, its bar may fill.</summary>
public sealed class CostumeRewardIntroState : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => animator.GetComponent<CostumeRewardPopup>()?.StartBarUpdate();
}
