/*
 * Draws the samples of the owner's FrameProfile, one page for frame times and one for render
 * times. The third page has nothing but the recording switch, so Draw returns before it reads
 * samples.
 */
namespace Zimbler.DevTools;

/// <summary>The latest frames as bars, the newest on the left.</summary>
public sealed class ProfilerWindow(Arbiscope owner) : ConsoleWindow(owner)
{
    private const float AboveBars = 130f;

    // Three tenths of a wide screen would leave no room for the bars.
    private const float LeastHeight = 220f;

    private int m_Page;

    public override Vector2 Size => new(0.8f * VirtualScreen.Width, MathF.Max(0.3f * VirtualScreen.Height, LeastHeight));

    public static void RecordSwitch(Gui gui, FrameProfile profile, float height)
    {
        bool recording = profile.Recording;
        // Toggle answers whether it was pressed, so the exclusive or flips Recording on a press
        // and leaves it alone otherwise.
        profile.Recording ^= gui.Toggle("Record", ref recording, height: height);
    }

    public override void Draw(Gui gui)
    {
        Tabs(gui, ["Delta Time", "Render", "Other"], ref m_Page);
        RecordSwitch(gui, Owner.Profile, 32f);
        if (m_Page > 1)
        {
            return;
        }

        float[] samples = m_Page == 0 ? Owner.Profile.FrameTimes : Owner.Profile.RenderTimes;
        float max = samples.Max();
        // The rate comes from the longest frame, so it is the lowest of the stretch: 0.05 seconds
        // gives 20.0.
        gui.Label(m_Page == 0 ? $"Delta Time = {max:F4} ---- FPS = {1f / max:F1}" : $"Max Render Time = {max:F4}");
        // Bars are scaled to the largest sample, and before anything is recorded the test avoids
        // dividing by zero.
        gui.Bars(Array.ConvertAll(samples, sample => max > 0f ? sample / max : 0f), (int)Size.X / FrameProfile.Length, Size.Y - AboveBars);
    }
}
