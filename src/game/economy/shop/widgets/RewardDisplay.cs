namespace Zimbler.Economy;

/// <summary>Lets the kit's pieces show a reward.</summary>
public static class RewardDisplay
{
    /// <summary>What the reward does. One that needs no words switches the label off.</summary>
    public static void ShowDescription(this Label label, RewardItem? reward)
    {
        label.Text = reward?.Description ?? "";
        label.SceneObject.SetActive(label.Text.Length > 0);
    }
}
