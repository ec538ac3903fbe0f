namespace Zimbler.Economy;

/// <summary>The second between the advert and the free spin, in which nothing takes a click or a key.</summary>
public sealed class ReSpinPause : UIPanel
{
    [Authored] private float m_Seconds = 1f;

    private float m_SecondsLeft;

    public override void OnPushedToStack()
    {
        m_SecondsLeft = m_Seconds;

        // The advert has been watched, so the spin must outlast a kill.
        GameProgress.Instance.GetReplicatorUserData($"{ReplicatorItemsManager.Instance.LastReplicatorData.Type}").IsOwedASpin = true;
        KestraneSaveFile.Instance.Save();
    }

    protected override void OnFrame()
    {
        m_SecondsLeft -= Time.UnscaledDeltaTime;
        if (m_SecondsLeft <= 0f && PopSelf())
        {
            // Raised only now, so that no other wheel can take the free spin, or be left with it.
            ReplicatorItemsManager prizes = ReplicatorItemsManager.Instance;
            prizes.WatchAdForReRollSpin = true;
            UIManager.Instance.Push<ReplicatorPopup>()?.InitialSetup(
                prize: null, prizes.LastReplicatorData, prizes.LastListReplicatorData, isFTUX: false, shouldLaunch: false, rewardPrize: true, null, null);
        }
    }
}
