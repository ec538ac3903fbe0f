namespace Zimbler.Hub;

/// <summary>Stands in for somebody of the crew: he has a name, and talks without a voice.</summary>
public class ShipCharacter : Component
{
    public string CharacterName => Name;

    public bool IsTalking { get; private set; }

    public void StartTalking(float seconds, eVoiceEmotion emotion)
    {
        IsTalking = true;
        Invoke(nameof(StopTalking), seconds);
    }

    [Callable]
    public void StopTalking() => IsTalking = false;
}
