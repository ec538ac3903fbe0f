namespace Engine;

/// <summary>Destroyed components that still wait for their last two callbacks.</summary>
internal static class Graveyard
{
    private static readonly Queue<Component> s_Waiting = new();

    /// <summary>How many there have been in all.</summary>
    public static int Burials { get; private set; }

    public static void Add(Component component)
    {
        s_Waiting.Enqueue(component);
        Burials++;
    }

    public static void Empty()
    {
        while (s_Waiting.TryDequeue(out Component? component))
        {
            if (component.Made(Callback.Enable))
            {
                component.Call(Callback.Disable);
            }

            component.Call(Callback.Destroy);
        }
    }
}
