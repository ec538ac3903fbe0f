namespace Zimbler.Quests;

/// <summary>One authored step of a story task's scene. Each begins by moving the ship's camera.</summary>
public abstract class InspectableStoryQuestAction : StoryQuestAction, INamedInData
{
    private float m_PanTime = 0.65f;

    public enum eType { CharacterDialogue, FocusOnObject, Custom }

    public abstract eType Type { get; }

    public float PanTime => m_PanTime;

    protected static ShipHubController Hub => ShipHubController.Instance;

    public override string ToString() => $"{Type}";
}
