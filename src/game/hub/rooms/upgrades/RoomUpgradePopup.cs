/*
 * Fills the panel for one room in InitialSetup and closes it through one of two callbacks. The
 * data at the room's current level describes the next one to buy, so level 0 holds the cost of the
 * first upgrade. Two bars share one scale from 0 to MaxLevel: the built bar shows the levels
 * bought, and the cost bar adds what LevelsReached works out from the beans.
 */
namespace Zimbler.Hub;

/// <summary>Offers a room's next level, and shows on a bar how far it is built and how far the player's beans would reach.</summary>
public sealed class RoomUpgradePopup : UIPanel, IBackButtonHandler
{
    [Authored] private UpgradePoint m_UpgradePoint = null!;
    [Authored] private Label m_Title = null!;
    [Authored] private Label m_RoomNameText = null!;
    [Authored] private StorePicture m_NextPicture = null!;
    [Authored] private CanvasImage m_CostBar = null!;
    [Authored] private CanvasImage m_BuiltBar = null!;
    [Authored] private CanvasImage m_BeanImage = null!;
    [Authored] private Label m_UpgradeText = null!;
    [Authored] private PriceTag m_Price = null!;

    private Action? m_BuyCallback;
    private Action? m_CancelCallback;

    public float Fill => m_CostBar.Fill;

    public void InitialSetup(ShipRoomBase room, Action? lBuyCallback, Action? lCancelCallback)
    {
        (m_BuyCallback, m_CancelCallback) = (lBuyCallback, lCancelCallback);
        // A room without a currency, or without data for its current level, leaves the panel's
        // contents as they were. The callbacks are set before this, so the buttons still answer.
        if (room.RoomCurrency is not { } beans || room.GetLevelData(room.CurrentLevel) is not { } next)
        {
            return;
        }

        m_Title.Text = room.RoomName;
        SetRoomNameText(next.UpgradeText);
        m_NextPicture.Show(next.UpgradeIconTemplate);
        // A second setup would otherwise add its points to those of the first.
        m_BuiltBar.Transform.DestroyChildren();
        for (int level = 0; level < room.MaxLevel; level++)
        {
            UpgradePoint point = m_UpgradePoint.Copy(m_BuiltBar.Transform);
            // Each point marks the end of its level: of four levels, the first sits at 0.25 and
            // the last at 1.
            point.GetComponent<RectTransform>()!.Anchor = new Vector2((level + 1f) / room.MaxLevel, 0.5f);
            point.Initialise(room.GetLevelData(level)!.UpgradeIconTemplate, level < room.CurrentLevel);
        }

        // Without the cast the integer division would give 0 until the last level.
        m_BuiltBar.Fill = (float)room.CurrentLevel / room.MaxLevel;
        m_CostBar.Fill = LevelsReached(room, beans.AmountOwned) / room.MaxLevel;
        m_BeanImage.Sprite = beans.UIImage;
        SetUpgradeText(beans.AmountOwned, next.UpgradeCost.Cost);
        m_Price.Show(beans.UIImage, next.UpgradeCost.Cost, beans.AmountOwned >= next.UpgradeCost.Cost);
    }

    public void SetRoomNameText(string text) => m_RoomNameText.Text = text;

    public void SetUpgradeText(int owned, int cost)
    {
        m_UpgradeText.Text = Texts.Of(LocalisationEnum.UpgradeProgress, $"{owned}", $"{cost}");
        m_UpgradeText.Colour = Style.Colour(owned < cost ? "red" : "ink");
    }

    [Callable]
    public void ButtonEvent_OkButton() => PopThen(m_BuyCallback);

    [Callable]
    public void ButtonEvent_CancelButton() => PopThen(m_CancelCallback);

    public void OnBack() => ButtonEvent_CancelButton();

    /// <summary>The levels bought, those that the beans would buy, and the share of the one after.</summary>
    private static float LevelsReached(ShipRoomBase room, int beans)
    {
        // With level 1 built, costs of 10 and 20 ahead and 25 beans, the first upgrade leaves 15
        // beans, which are 0.75 of the second: the result is 2.75.
        for (int level = room.CurrentLevel; room.GetLevelData(level) is { UpgradeCost.Cost: var cost }; level++)
        {
            if (beans < cost)
            {
                return level + Maths.InverseLerp(0f, cost, beans);
            }

            beans -= cost;
        }

        return room.MaxLevel;
    }
}
