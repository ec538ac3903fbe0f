namespace Zimbler.Hub;

/// <summary>A frame on the cinema's wall. A click shows its poster large.</summary>
public sealed class CinemaPoster : InRoomObject
{
    [Authored] private Transform m_Picture = null!;

    private CinemaRoom.Posters m_Poster;
    private SceneObject? m_UITemplate;

    public bool Available => m_Poster == CinemaRoom.Posters.None;

    public void SetPoster(CinemaRoom.Posters poster, SceneObject template)
    {
        if (m_UITemplate != template)
        {
            (m_Poster, m_UITemplate) = (poster, template);
            m_Picture.HoldOnly(template);
        }
    }

    public override void ShipClick()
    {
        base.ShipClick();
        if (!Available)
        {
            UIManager.Instance.Push<CinemaPosterPopup>()?.InitialSetup(m_UITemplate!, autoDismiss: false, RunActionCompleteCallback);
        }
    }
}
