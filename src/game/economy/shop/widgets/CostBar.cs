/*
 * Compares an amount with the price kept by the last Init, so UpdatePlayersAmount can redraw the
 * bar without being given the price again.
 */
namespace Zimbler.Economy;

/// <summary>How much of a price the player has.</summary>
public sealed class CostBar : Component
{
    [Authored] private Slider m_Bar = null!;
    [Authored] private Label m_Text = null!;
    [Authored] private SceneObject m_Tick = null!;
    [Authored] private SceneObject m_FullBar = null!;
    [Authored] private StorePicture m_Icon = null!;

    private int m_Cost;

    public void Init(CostItem cost)
    {
        Init(cost.GetAmount, cost.GetPlayersCurrentAmount(), icon: null);
        // Has to follow the other Init, which clears the picture when its icon is null.
        m_Icon.Show(cost);
    }

    public void Init(int cost, int playersAmount, SceneObject? icon)
    {
        m_Cost = cost;
        UpdatePlayersAmount(playersAmount);
        m_Icon.Show(icon);
    }

    public void UpdatePlayersAmount(int amount)
    {
        bool enough = amount >= m_Cost;
        // A price of 50 with 20 held gives 0.4. A price of 0 with nothing held counts as enough
        // and fills the bar.
        m_Bar.Value = enough ? 1f : Maths.InverseLerp(0f, m_Cost, amount);
        m_Text.Text = $"{amount} / {m_Cost}";
        m_Tick.SetActive(enough);
        m_FullBar.SetActive(enough);
    }
}
