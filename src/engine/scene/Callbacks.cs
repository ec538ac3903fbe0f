using System.Reflection;

namespace Engine;

/// <summary>The passes of a frame over the components that asked for them by overriding a callback.</summary>
internal static class Callbacks
{
    private static readonly Dictionary<Type, Callback> s_Overridden = [];
    private static readonly Queue<Component> s_Unstarted = new();
    private static readonly Pass[] s_Passes =
        [new(Callback.FixedStep, "OnFixedStep"), new(Callback.Frame, "OnFrame"), new(Callback.LateFrame, "OnLateFrame")];

    static Callbacks() => World.OnReset(s_Unstarted.Clear);

    /// <summary>The component whose callback or routine is running. New objects go to its scene.</summary>
    public static Component? Running { get; set; }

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
        public LiveList<Component> Components { get; } = new();

        public void Run()
        {
            ReadOnlySpan<Component> components = Components.Settle();
            while (!components.IsEmpty)
            {
                try
                {
                    CallEach(components, Callback);
                    break;
                }
                catch (Exception exception)
                {
                    // The guard stands outside the loop, where it costs nothing; the pass goes on behind the culprit.
                    Component culprit = Running!;
                    Logger.Exception(exception, culprit);
                    components = components[(components.IndexOf(culprit) + 1)..];
                }
            }

            Running = null;
        }

        private static void CallEach(ReadOnlySpan<Component> components, Callback callback)
        {
            foreach (Component component in components)
            {
                if (component.IsRunning)
                {
                    Running = component;
                    component.DispatchRepeating(callback);
                }
            }
        }
    }
}
