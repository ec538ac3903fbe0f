namespace Zimbler.Foundation;

/// <summary>Base of the configuration assets: one for each type, in the resources under the type's name.</summary>
public abstract class Singleton<T> : SingletonBase where T : SingletonBase
{
    private static T? s_Instance;

    static Singleton() => World.OnReset(() => s_Instance = null);

    /// <summary>The asset, loaded and initialised at the first read. Never nothing.</summary>
    public static T Instance => s_Instance != null ? s_Instance : LoadAsset();

    private static T LoadAsset()
    {
        string name = typeof(T).Name;
        T? asset = Resources.Load<T>(name);
        if (asset == null)
        {
            Logger.Error($"Singleton<{name}>: Could not find singleton project asset, creating new instance.");
            asset = Activator.CreateInstance<T>();
        }

        // Stored first: set-up code may well read the instance.
        s_Instance = asset;
        RunInitialize(asset);
        return asset;
    }
}
