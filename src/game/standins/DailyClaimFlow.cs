namespace Zimbler.StandIns;

/// <summary>Stands in for the graph of a holiday's daily claim: it pays the day's present, unless that is paid, and shows it.</summary>
public sealed class DailyClaimFlow : Component
{
    [Authored] private EventID m_EventID;

    protected override void OnStart()
    {
        Action done = GetComponent<FlowCallback>()!.RunFlowCallback;
        if (EventManager.Find(m_EventID) is DailyRewardEvent { DailyRewardAvailable: true } holiday)
        {
            holiday.GiveAllRemainingTierPoints();
            holiday.PurchaseCurrentRewards(() => holiday.ShowRewards(done), done);
        }
        else
        {
            done();
        }
    }
}
