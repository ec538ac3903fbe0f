/*
 * Fills one segment of a wheel; PrizeWheel's setup calls Show for each child of its prize parent,
 * with null where no prize was drawn.
 */
namespace Zimbler.Economy;

/// <summary>The picture and the amount of the prize on one segment of a wheel.</summary>
public sealed class PrizeSlot : Component
{
    [Authored] private StorePicture m_Picture = null!;
    [Authored] private Label m_Amount = null!;

    public StoreItem? Prize { get; private set; }

    public void Show(StoreItem? prize)
    {
        Prize = prize;
        if (prize != null)
        {
            m_Picture.Show(prize);
        }

        // The list patterns match exactly one reward, so a prize with two shows no amount.
        m_Amount.Text = prize?.Rewards switch
        {
            [CostumeLevelRewardItem gift] => Texts.Of(LocalisationEnum.OutfitLevel, $"{gift.Level}"),
            [CostumeXPRewardItem polish] => $"{polish.XPPercent}%",
            [{ GetRewardAmount: > 0 } reward] => reward.GetRewardAmountString,
            _ => "",
        };
    }
}
