/*
 * Drives the developer tools through their on-screen labels and takes a picture at each stop.
 * Tuning works inside a started level, Console from the ship, Views over a level whose time stands
 * still, and Bench in a scene of its own. Each press relies on the window that the press before it
 * opened or closed, so the steps can't be reordered freely.
 */
namespace Tests;

public sealed class DeveloperToolJourneys : ConsoleTest
{
    [Journey(EnglishOnly = true)]
    public void Tuning()
    {
        StartLevel();
        Player.Play(1f);
        Picture("buttons");
        Player.Click("Tuning");
        Player.Wait(0.5f);
        Picture("schemes");
        Player.Click("Next Page");
        Picture("values");
    }

    [Journey(EnglishOnly = true)]
    public void Console()
    {
        BootToShip();
        OpenConsole("Record");
        Picture("menu");
        Press("Quality");
        Picture("quality");
        Press("User");
        foreach (string page in (string[])["Function", "Toggle", "Variable"])
        {
            Press(page);
            Picture(page);
        }

        Press("Helper", "Time Controls", "Game Time", "Memory", "Mouse Position", "Code Timers", "Custom Text", "Screenshot");
        Picture("helper");
        Press("Helpers");
        Run(1.2f);
        Picture("overlay");
        Press("X", "Main");
        Look("Console", "Filter");
        Look("Application", "Page 1", "Page 2");
        Look("System", "OS", "Device");
        Look("Hierarchy");
        Look("Objects", "Type:*");
        Look("Profiler", "Render");

        // Ends by pressing X, because the next call has to find its own window's button again.
        void Look(string window, params string[] more)
        {
            Press(window);
            Picture(window);
            foreach (string label in more)
            {
                Press(label);
                // Cuts the trailing marks from the picture's name: "Type:*" under "Objects"
                // becomes "Objects Type".
                Picture($"{window} {label.TrimEnd('*', ':')}");
            }

            Press("X");
        }
    }

    [Journey(Once = true)]
    public void Views()
    {
        Player.StartLevel("solarsystem01-world1-level2");
        Player.PlayToRow(8);
        Time.Scale = 0f;
        InputFeed.PointerUp(Input.MousePointer, Input.MousePosition);
        foreach (string entry in (string[])["Collision Debug: ", "Rendering: "])
        {
            // Reads the label afresh on each call, since its ending changes with the setting;
            // Single fails unless exactly one entry has this prefix.
            string Label() => Entries.Single(label => label.StartsWith(entry));
            // The setting is moved on once before the first picture, so the value it starts with
            // is not pictured first. The loop ends when the label comes round to Off or None.
            for (Call(Label()); !Label().EndsWith("Off") && !Label().EndsWith("None"); Call(Label()))
            {
                Picture(Label()[entry.Length..]);
            }
        }

        OpenConsole("User", "Camera Filter Test: OFF");
        Picture("console over a level");
        Press("Toggle", "Show Touch Input", "Show Fps Display", "X");
        // The names must stand in the order in which Next turns through the filters, as each press
        // is checked against the text shown.
        foreach (string filter in (string[])["Grey", "Inverted", "Pixelated", "Blurred", "RedGreenBlindness"])
        {
            Press("Next");
            Assert.Contains(filter, Shown);
            Picture(filter);
        }

        Press("Clear");
        Run(2.2f);
        var finger = new Vector2(900f, 200f);
        InputFeed.PointerDown(16, finger);
        InputFeed.PointerDown(Input.MousePointer, finger);
        Step();
        Picture("touch and frame rate");
        // Two pointers are down on the same spot, yet exactly one marker may be active.
        Transform marker = Assert.Single(SceneObject.FindFirst<VisualiseInput>()!.Transform.Children.ToArray(), child => child.SceneObject.ActiveSelf);
        Assert.True(Vector2.Distance(finger, Canvas.PixelsOf(marker).Centre) < 1f);
        // Pointer 16 stays down; lifting the mouse pointer alone must hide the marker within one
        // step.
        InputFeed.PointerUp(Input.MousePointer, finger);
        Step();
        Assert.False(marker.SceneObject.ActiveSelf);
    }

    [Journey(EnglishOnly = true)]
    public void Bench()
    {
        LoadScene("DevBench");
        Run(0.2f);
        Picture("casts");
        OpenConsole("Console");
        Picture("self-test");
        Press("X", "X");
        Player.Click("Memory");
        Step(3);
        Press("Megabytes");
        Picture("pre-allocate");
    }
}
