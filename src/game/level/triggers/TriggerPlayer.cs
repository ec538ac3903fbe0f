namespace Zimbler.Level;

/// <summary>A trigger for one outfit only.</summary>
public sealed class TriggerPlayer : TriggerEvent
{
    public string m_ChracterName = "";

    protected override void _DoTrigger()
    {
        if (m_ChracterName == CharacterManager.Instance.CurrentCharacter.DefaultCostume)
        {
            base._DoTrigger();
        }
    }
}
