namespace Zimbler.StandIns;

/// <summary>Stands in for the trail on which followers ride behind the hero.</summary>
public static class FollowManager
{
    public static void ResetMovement()
    {
    }
}
