namespace Zimbler.Online;

/// <summary>The backend that the game talks to.</summary>
public static class Backend
{
    private static IBackend? s_Client;

    static Backend() => World.OnReset(() => s_Client = null);

    /// <summary>A <see cref="LocalBackend"/>, which starts connecting at the first read, unless another was set before.</summary>
    public static IBackend Client
    {
        get => s_Client ??= LocalBackend.Connect();
        set => s_Client = value;
    }
}
