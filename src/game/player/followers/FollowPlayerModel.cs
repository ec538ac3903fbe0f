namespace Zimbler.Player;

/// <summary>Takes the place of the hero's model, hops and all, on the chosen axes.</summary>
public sealed class FollowPlayerModel : FollowPlayer
{
    protected override Transform Followed => PlayerController.Instance.ModelPosition;
}
