namespace NimbralEngine;

/// <summary>The scene singleton that also gives up its registration when it is destroyed.</summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private static T? s_Instance;

    static SceneSingleton() => World.OnReset(() => s_Instance = null);

    /// <summary>The registered component; equals <c>null</c> while there is none.</summary>
    public static T Instance => s_Instance!;

    protected override void OnCreate() => Register();

    protected override void OnDestroy()
    {
        if (ReferenceEquals(s_Instance, this))
        {
            s_Instance = null;
        }
    }

    /// <summary>Makes this component the instance. A duplicate destroys its object and equals <c>null</c> afterwards.</summary>
    protected void Register()
    {
        if (s_Instance != null && s_Instance != this)
        {
            Logger.Error($"Singleton<{GetType().Name}>: Created while a singleton instance already exists, destroying it.");
            SceneObject.Destroy();
            return;
        }

        s_Instance = (T)this;
    }
}
