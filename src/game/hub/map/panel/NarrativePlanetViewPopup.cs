namespace Zimbler.Hub;

/// <summary>Somebody of the crew speaks over the map, from beyond the window's edge. The AI, who is the map's guide, floats in beside the words.</summary>
public sealed class NarrativePlanetViewPopup : SpeechPopup
{
    [Authored] private SceneObject m_Guide = null!;
    [Authored] private Animator m_GuideFigure = null!;

    /// <summary>The guide begins with the feeling that the AI has aboard.</summary>
    public override void OnShow()
    {
        bool isGuide = Speaker != null && Speaker.ID == ShipHubController.ShipCharacters.AI;
        m_Guide.SetActive(isGuide);
        Tail.SetActive(!isGuide);
        if (isGuide)
        {
            m_GuideFigure.SetTrigger($"{Speaker!.CurrentState}");
        }

        base.OnShow();
    }

    /// <summary>He talks for as long as the AI does, once his feeling has been seen to its end.</summary>
    protected override void OnFrame()
    {
        const string talking = nameof(ShipCharacter.States.Talking);
        (string from, string to) = Speaker is { IsTalking: true } ? (ShipCharacter.m_IdleState, talking) : (talking, nameof(ShipCharacter.States.Idle));
        if (m_Guide.ActiveInHierarchy && m_GuideFigure.GetState().Name == from)
        {
            m_GuideFigure.SetTrigger(to);
        }
    }
}
