namespace Zimbler.Foundation;

/// <summary>Base of the components of which a running game has at most one. The first one created is the instance.</summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private static T? s_Instance;

    static SceneSingleton() => World.OnReset(() => s_Instance = null);

    /// <summary>
    /// The registered component. It equals <c>null</c> until one is created and after it is destroyed; nothing is
    /// searched for or made, so callers that can run at such times test it with <c>== null</c>.
    /// </summary>
    public static T Instance => s_Instance!;

    /// <summary>As <see cref="Instance"/>; outside play mode it also finds a component that was never created.</summary>
    public static T EditorInstance
    {
        get
        {
            if (s_Instance == null && !Authoring.IsPlaying)
            {
                s_Instance = SceneObject.FindFirst<T>();
            }

            return s_Instance!;
        }
    }

    /// <summary>Registers this component. Overrides call it first; a duplicate equals <c>null</c> afterwards.</summary>
    protected override void OnCreate()
    {
        if (s_Instance != null && s_Instance != this)
        {
            Logger.Error($"[Singleton] Did not expect duplicate instances of {GetType().Name}. Destroying duplicate.");
            SceneObject.Destroy();
            return;
        }

        s_Instance = (T)this;
    }
}
