using System.Reflection;
using System.Text.RegularExpressions;

namespace Album;

/// <summary>Walks journeys with a window, and draws only the frames of their marks.</summary>
internal sealed class Photographer : IDisposable
{
    private readonly Variant m_Variant;
    private readonly Display m_Display = new();
    private readonly Window m_Window;
    private string m_Folder = "";
    private int m_Pictures;

    public Photographer(Variant variant)
    {
        Variant.Current = m_Variant = variant;
        m_Window = new Window(variant.Size, paced: false);
        Journeys.DrawFrame = Take;

        // Every new world forgets its painter. The first call makes the engine register that before this.
        m_Display.Attach();
        World.OnReset(m_Display.Attach);
    }

    /// <summary>Answers whether the journey passed as a test. If it broke off, the last picture shows where.</summary>
    public bool Walk(Journey journey, string folder)
    {
        (m_Folder, m_Pictures) = (folder, 0);
        IDisposable? test = null;
        bool passed = Attempt(journey, () =>
        {
            test = (IDisposable)Activator.CreateInstance(journey.Method.ReflectedType!)!;
            journey.Method.Invoke(test, journey.Arguments);
        });
        if (!passed && World.Current != null)
        {
            Take(World.Current, "FAILED HERE");
        }

        return Attempt(journey, () => (test ?? World.Current)?.Dispose()) && passed;
    }

    public void Dispose()
    {
        m_Display.Dispose();
        m_Window.Dispose();
    }

    private bool Attempt(Journey journey, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception)
        {
            Exception cause = exception is TargetInvocationException { InnerException: { } inner } ? inner : exception;
            Console.Error.WriteLine($"{journey.Name} [{m_Variant}]: {(cause is Xunit.Sdk.XunitException ? cause.Message : cause)}");
            return false;
        }
    }

    private void Take(World world, string mark)
    {
        Raylib.BeginDrawing();
        world.Step(m_Display.Draw);
        m_Window.SavePicture(Path.Join(m_Folder, $"{++m_Pictures:000}-{Regex.Replace(mark, @"\W+", "-")}.{m_Variant}.png"));
        Raylib.EndDrawing();
    }
}
