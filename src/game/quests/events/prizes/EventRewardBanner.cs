namespace Zimbler.Quests;

/// <summary>The picture at the head of an event's prize list.</summary>
public sealed class EventRewardBanner : Component
{
    /// <summary>By the number of the <see cref="EventID"/>.</summary>
    [Authored] private SceneObject?[] m_Templates = [];

    public void Initialize(int eventNumber) => Transform.HoldOnly(m_Templates.ElementAtOrDefault(eventNumber));
}
