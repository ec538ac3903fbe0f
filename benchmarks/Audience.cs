using Desktop;
using Raylib_cs;

namespace Benchmarks;

/// <summary>
/// Lets the window see and hear the game of a test, and has all that it could show and play made ahead, as for a player.
/// It looks only now and then, for drawing takes longest.
/// </summary>
internal sealed class Audience : IDisposable
{
    public const string Headings = "  managed, MB  meshes  textures  resident, MB";

    private readonly Window m_Window = new((1280, 720), paced: false);
    private readonly Display m_Display = new();
    private readonly SoundOutput m_Sound = new();
    private readonly int m_FramesBetweenPictures;
    private int m_Frames;

    public Audience(int framesBetweenPictures)
    {
        m_FramesBetweenPictures = framesBetweenPictures;
        m_Display.Attach();
        World.OnReset(m_Display.Attach);
    }

    public string Holdings
    {
        get
        {
            // First the memory as a player's system shows it, which counts what has not been collected yet.
            double resident = Environment.WorkingSet / 1e6, managed = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
            return $"{managed,13:F1}{m_Display.Scene.Meshes,8}{m_Display.Scene.Textures,10}{resident,14:F0}";
        }
    }

    public void Attend()
    {
        m_Sound.Follow();
        World.Doors.CollectsBehindCovers = true;
        World.Doors.Workshop ??= new Workshop();
        SpinWait.SpinUntil(() => !World.Doors.Workshop.WorkOnePiece(m_Display.Scene.Install) && !World.Doors.Workshop.IsBusy);
        if (++m_Frames % m_FramesBetweenPictures == 0)
        {
            Raylib.BeginDrawing();
            m_Display.Draw();
            Raylib.EndDrawing();
        }
    }

    public void Dispose()
    {
        m_Sound.Dispose();
        m_Display.Dispose();
        m_Window.Dispose();
    }
}
