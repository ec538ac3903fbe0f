namespace Engine;

/// <summary>A thing in the world: a place in the hierarchy and the components that give it a behaviour.</summary>
public sealed partial class SceneObject : EngineObject
{
    public const string Untagged = "Untagged";

    private readonly List<Component> m_Components = [];

    /// <summary>A new root in the scene of the component that is running now.</summary>
    public SceneObject(string name = "Object")
        : this(name, dormant: false)
    {
        Transform.JoinScene(Scenes.HomeOfNewObjects);
        ActiveInHierarchy = true;
    }

    private SceneObject(string name, bool dormant)
    {
        Name = name;
        IsDormant = dormant;
        Transform = (Transform)Attach(typeof(Transform));
    }

    public Transform Transform { get; }

    public string Tag { get; set; } = Untagged;

    public int Layer { get; set => field = Maths.Clamp(value, 0, Layers.Count - 1); }

    /// <summary>Only stored; the engine gives it no meaning.</summary>
    public int HideFlags { get; set; }

    /// <summary>Only stored; the engine gives it no meaning.</summary>
    public bool IsStatic { get; set; }

    public bool ActiveSelf { get; internal set; } = true;

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The scene of its root; none for persistent objects and templates.</summary>
    public Scene? Scene => Transform.Root.Home is { } home && home != Scenes.Persistent ? home : null;

    public bool IsPersistent => Transform.Root.Home == Scenes.Persistent;

    /// <summary>Part of a tree outside all scenes that never runs and is there to be copied.</summary>
    public bool IsTemplate => Transform.Root.Home == null && !IsDestroyed;

    /// <summary>Set on the root of a template, and of a tree that is still being built. Nothing below it runs.</summary>
    internal bool IsDormant { get; private set; }

    internal List<Component> Components => m_Components;

    public T AddComponent<T>()
        where T : Component => (T)AddComponent(typeof(T));

    public Component AddComponent(Type type)
    {
        Component component = Attach(type);
        component.IsDestroyed = IsDestroyed;
        component.Create();
        component.Refresh();
        return component;
    }

    public void SetActive(bool active)
    {
        if (!IsDestroyed)
        {
            ActiveSelf = active;
            RefreshActive();
        }
    }

    /// <summary>Takes this root out of its scene, so that no unload destroys it.</summary>
    public void MakePersistent()
    {
        if (IsDestroyed)
        {
            return;
        }

        if (Transform.Parent != null || IsTemplate)
        {
            Logger.Error($"[SceneObject] Only a root can be made persistent, not '{Path}'.", this);
            return;
        }

        Transform.JoinScene(Scenes.Persistent);
    }

    /// <summary>It equals <c>null</c> from now on, with all below it; the last callbacks come at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
        {
            return;
        }

        if (IsTemplate)
        {
            Logger.Error($"[SceneObject] The template '{Path}' cannot be destroyed.", this);
            return;
        }

        Transform.LeaveSiblings();
        MarkDestroyed();
    }

    /// <summary>An object outside all scenes, on which nothing runs until <see cref="Wake"/>.</summary>
    internal static SceneObject Build(string name, Transform? parent)
    {
        var built = new SceneObject(name, dormant: parent is null);
        if (parent is not null)
        {
            built.Transform.JoinParent(parent);
        }

        return built;
    }

    /// <summary>Brings freshly built trees to life together: all are prepared, then all created, then all enabled.</summary>
    internal static void Wake(params ReadOnlySpan<SceneObject> roots)
    {
        using var scratch = Scratch<Component>.Borrow(out List<Component> components);
        foreach (SceneObject root in roots)
        {
            root.GetComponentsInChildren(components, includeInactive: true, append: true);
        }

        foreach (Component component in components)
        {
            component.Prepare();
        }

        components.Clear();
        foreach (SceneObject root in roots)
        {
            root.IsDormant = false;
            root.SpreadActive(components);
        }

        FollowActive(components);
    }

    internal Component Attach(Type type)
    {
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        component.SceneObject = this;
        m_Components.Add(component);
        return component;
    }

    internal void RefreshActive()
    {
        using var scratch = Scratch<Component>.Borrow(out List<Component> changed);
        SpreadActive(changed);
        FollowActive(changed);
    }

    internal void MarkDestroyed()
    {
        IsDestroyed = true;
        ActiveInHierarchy = false;
        foreach (Component component in m_Components)
        {
            component.MarkDestroyed();
        }

        foreach (Transform child in Transform.ChildList)
        {
            child.SceneObject.MarkDestroyed();
        }

        m_Components.Clear();
        Transform.ChildList.Clear();
    }

    private static void FollowActive(List<Component> changed)
    {
        foreach (Component component in changed)
        {
            component.Create();
        }

        foreach (Component component in changed)
        {
            component.Refresh();
        }
    }

    /// <summary>Settles the flags of the whole branch before any callback can see or change them.</summary>
    private void SpreadActive(List<Component> changed)
    {
        bool active = ActiveSelf && !IsDormant && !IsDestroyed && (Transform.Parent?.SceneObject.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy)
        {
            return;
        }

        ActiveInHierarchy = active;
        foreach (Component component in m_Components)
        {
            changed.Add(component);
            if (!active)
            {
                component.StopAllRoutines();
            }
        }

        foreach (Transform child in Transform.ChildList)
        {
            child.SceneObject.SpreadActive(changed);
        }
    }
}
