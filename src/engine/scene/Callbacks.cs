using System.Reflection;

namespace Engine;

/// <summary>The passes of a frame over the components that asked for them by overriding a callback.</summary>
internal static class Callbacks
{
    private static readonly Dictionary<Type, Callback> s_Overridden = [];
    private static readonly Queue<Component> s_Unstarted = new();
    private static readonly Pass[] s_Passes =
        [new(Callback.FixedStep, "OnFixedStep"), new(Callback.Frame, "OnFrame"), new(Callback.LateFrame, "OnLateFrame")];

    private static Pass? s_Pass;

    static Callbacks() => World.OnReset(s_Unstarted.Clear);

    /// <summary>The component whose callback or routine is running. New objects go to its scene.</summary>
    public static Component? Running => Called ?? s_Pass?.Current;

    /// <summary>The component of the innermost call that is not the pass's own. Who sets it puts the outer one back.</summary>
    public static Component? Called { get; set; }

    /// <summary>Calls into the game, for a component if there is one. An exception is logged and ends only this call.</summary>
    public static void Guard<T>(Component? owner, T subject, Action<T> call)
    {
        Component? outer = Called;
        Called = owner ?? outer;
        try
        {
            call(subject);
        }
        catch (Exception exception)
        {
            Logger.Exception(exception, owner);
        }

        Called = outer;
    }

    public static void Join(Component component, bool started)
    {
        if (!started)
        {
            s_Unstarted.Enqueue(component);
            return;
        }

        Callback overridden = Overridden(component.GetType());
        foreach (Pass pass in s_Passes)
        {
            if ((overridden & pass.Callback) != 0)
            {
                pass.Components.Add(component);
            }
        }
    }

    public static void Leave(Component component)
    {
        Callback overridden = Overridden(component.GetType());
        foreach (Pass pass in s_Passes)
        {
            if ((overridden & pass.Callback) != 0)
            {
                pass.Components.Remove(component);
            }
        }
    }

    public static void Start()
    {
        while (s_Unstarted.TryDequeue(out Component? component))
        {
            component.Start();
        }
    }

    public static void FixedStep() => s_Passes[0].Run();

    public static void Frame() => s_Passes[1].Run();

    public static void LateFrame() => s_Passes[2].Run();

    public static void TellAll(Callback callback)
    {
        using var scratch = Scratch<Component>.Borrow(out List<Component> components);
        SceneObject.FindAll(components);
        foreach (Component component in components)
        {
            if (component.IsRunning)
            {
                component.Call(callback);
            }
        }
    }

    private static Callback Overridden(Type type)
    {
        if (!s_Overridden.TryGetValue(type, out Callback overridden))
        {
            foreach (Pass pass in s_Passes)
            {
                MethodInfo method = type.GetMethod(pass.Method, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!;
                overridden |= method.DeclaringType == typeof(Component) ? Callback.None : pass.Callback;
            }

            s_Overridden[type] = overridden;
        }

        return overridden;
    }

    private sealed record Pass(Callback Callback, string Method)
    {
        // A number and not the component: storing a reference costs the loop as much as the call does.
        private int m_Index;

        public LiveList<Component> Components { get; } = new();

        public Component Current => Components[m_Index];

        public void Run()
        {
            ReadOnlySpan<Component> components = Components.Settle();
            s_Pass = this;
            for (int next = 0; next < components.Length; next = m_Index + 1)
            {
                try
                {
                    CallFrom(next, components);
                    break;
                }
                catch (Exception exception)
                {
                    // The guard stands outside the loop, where it costs nothing; the pass goes on behind the culprit.
                    Logger.Exception(exception, Current);
                }
            }

            s_Pass = null;
        }

        private void CallFrom(int first, ReadOnlySpan<Component> components)
        {
            Callback callback = Callback;
            for (int i = first; i < components.Length; i++)
            {
                Component component = components[i];
                if (component.IsRunning)
                {
                    m_Index = i;
                    component.DispatchRepeating(callback);
                }
            }
        }
    }
}
