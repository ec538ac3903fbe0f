namespace Zimbler.Online;

/// <summary>The social network that the game offers.</summary>
public static class SocialSignIn
{
    static SocialSignIn() => World.OnReset(() => Network = new NoSocialSignIn());

    public static ISocialSignIn Network { get; set; } = new NoSocialSignIn();
}
