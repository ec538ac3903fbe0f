namespace Zimbler.DevTools;

/// <summary>Hides the console for the one frame that is saved, and then brings its window back.</summary>
public sealed class ScreenshotScreen(Arbiscope owner, ConsoleScreen hidden, int scale) : ConsoleScreen(owner)
{
    private bool m_Taken;

    public override void Update()
    {
        if (m_Taken)
        {
            Owner.Swap(hidden);
            return;
        }

        Screen.WantedScreenshot = ($"screenshots/Screenshot{Time.LocalNow.Ticks}.png", scale);
        m_Taken = true;
    }
}
