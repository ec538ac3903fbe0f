namespace Zimbler.Quests;

/// <summary>One authored step of a story task's scene. Each begins by moving the ship's camera.</summary>
public abstract class InspectableStoryQuestAction
{
    private float m_PanTime = 0.65f;

    public float PanTime => m_PanTime;
}
