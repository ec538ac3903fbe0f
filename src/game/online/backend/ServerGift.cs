namespace Zimbler.Online;

/// <summary>The gift of one message: claims it, pays it into the wallet and saves.</summary>
public sealed class ServerGift(string messageId)
{
    private bool m_CollectionInProgress;

    public bool RewardCollected { get; private set; }

    /// <summary>What was paid; 0 until then.</summary>
    public int Coins { get; private set; }

    /// <inheritdoc cref="Coins"/>
    public int Gems { get; private set; }

    /// <summary>
    /// Always calls back, once, with whether this very call paid the gift. After a failure it can be tried again. What cannot
    /// be saved is not claimed: the backend gives it only once.
    /// </summary>
    public void Collect(Action<bool> callback)
    {
        GameSparksMessages? messages = GameSparksMessages.Current;
        if (m_CollectionInProgress || RewardCollected || messages == null || !KestraneSaveFile.Instance.CanSave)
        {
            callback(false);
            return;
        }

        m_CollectionInProgress = true;
        messages.ClaimMessage(messageId, (success, coins, gems) =>
        {
            m_CollectionInProgress = false;
            if (success)
            {
                Pay(Math.Max(coins, 0), Math.Max(gems, 0));
            }

            callback(success);
        });
    }

    private void Pay(int coins, int gems)
    {
        (Coins, Gems, RewardCollected) = (coins, gems, true);
        Wallet.CurrencyCoins = int.CreateSaturating((long)Wallet.CurrencyCoins + coins);
        Wallet.CurrencyGems = int.CreateSaturating((long)Wallet.CurrencyGems + gems);
        KestraneSaveFile.Instance.Save();
    }
}
