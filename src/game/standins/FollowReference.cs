namespace Zimbler.StandIns;

/// <summary>Makes an object follow a placeholder's object. No level has one yet.</summary>
public abstract class FollowReference : Component;
