namespace Zimbler.Economy;

/// <summary>A trigger that fires only for a hero whose outfit carries a certain boost.</summary>
public sealed class BoostTriggerEvent : TriggerEvent
{
    [Authored] private BoostID? m_BoostID;

    protected override void _DoTrigger()
    {
        if (m_BoostID == null)
        {
            Logger.Error("[BoostTriggerEvent] Boost ID has not been set. Unable to trigger.");
        }
        else if (CharacterManager.Instance.CurrentCharacter?.BoostType is not { } carried)
        {
            Logger.Info("[BoostTriggerEvent] Character does not have boost type so will not check for trigger.");
        }
        else if (carried == m_BoostID)
        {
            base._DoTrigger();
        }
    }
}
