namespace Zimbler.Economy;

/// <summary>Stays with the hero, and takes a coin for every flying reward that reaches him.</summary>
public sealed class RewardDisplayCollection : Component
{
    public const string COIN_COLLECTION_BOOL = "Collected";

    protected override void OnFixedStep()
    {
        if (PlayerController.Instance != null)
        {
            Transform.Position = PlayerController.Instance.ModelPosition.Position;
        }
    }

    [Callable]
    private void OnTriggerEntered(Collider other)
    {
        other.Transform.Parent?.GetComponent<Animator>()?.SetBool(COIN_COLLECTION_BOOL, true);
        Wallet.CurrencyCoins++;
    }
}
