namespace Zimbler.Hub;

/// <summary>One of the crew in a cinema seat. He comes once his own room is open, and may hand out the advert's prize.</summary>
public sealed class CinemaGuest : InRoomObject
{
    [Authored] private ShipHubController.ShipCharacters m_Character;
    [Authored] private SceneObject m_Figure = null!;
    [Authored] private string m_RewardBucket = "";
    [Authored] private LocalisationEnum[] m_CharacterRewardText = [];
    [Authored] private eVoiceEmotion m_VoiceEmotion = eVoiceEmotion.Default;

    public bool IsSeated => m_Figure.ActiveSelf;

    public string PurchaseLocation => $"Cinema{m_Character}";

    private static ShipHubController Hub => ShipHubController.Instance;

    public void ToggleActive() => m_Figure.SetActive(Hub.GetCharacter(m_Character) is { ShowInCinemaRoom: true });

    /// <summary>Without a given item, one from his bucket.</summary>
    public StoreItem? SetPrize(StoreItem? item) => item ?? ReplicatorItemsManager.DrawReward(m_RewardBucket);

    /// <summary>The camera goes to his seat, he says a line, and the prize is shown.</summary>
    public void ShowPrize(StoreItem prize, Action continuation)
    {
        Vector3 seat = Transform.Position;
        var view = new Vector3(seat.X, seat.Y + 1.6f, -Hub.GetZoomLevel(ShipHubController.ZoomLevels.CinematicZoomDistance));
        Hub.MoveCameraTo(view, -1f, useZoomCurve: true, () =>
        {
            m_Figure.GetComponentInChildren<Animator>()?.SetTrigger("Cheer");
            if (UIManager.Instance.Push<NarrativePopup>() is { } words)
            {
                words.InitialSetup(
                    Texts.Of(m_CharacterRewardText[Chance.Range(0, m_CharacterRewardText.Length)]), Hub.GetCharacter(m_Character), m_VoiceEmotion,
                    NarrativePopup.Position.Left, () => UIManager.Instance.Push<RewardPopup>()?.InitialSetup(prize, continuation));
                words.Source = Transform;
            }
        });
    }
}
