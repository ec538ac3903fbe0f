namespace Zimbler.Economy;

/// <summary>Writes a price into the label beside it, and keeps it red for as long as the player cannot pay it.</summary>
public sealed class CostLabel : Component
{
    [Authored] private Colour m_Payable = Colour.White;
    [Authored] private Colour m_TooDear = Colour.White;

    private CostItem? m_Cost;

    public void Show(CostItem cost, string text)
    {
        m_Cost = cost;
        GetComponent<Label>()!.Text = text;
        OnLateFrame();
    }

    protected override void OnEnable() => OnLateFrame();

    protected override void OnLateFrame() =>
        GetComponent<Label>()!.Colour = m_Cost is AmountCostItem && !m_Cost.CanAfford() ? m_TooDear : m_Payable;
}
