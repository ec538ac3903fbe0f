namespace Zimbler.Quests;

/// <summary>A quest that can work its progress out from other state, in place of the saved count.</summary>
public interface IQuestProgressOverride
{
    bool UseOverridenValue { get; }

    int Progress { get; }
}
