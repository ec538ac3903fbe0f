/*
 * Walks through the windows of the debug console by pressing its buttons by their labels, and
 * pictures each one. The presses build on each other: X closes the window just shown, and later
 * labels exist only because of earlier presses.
 */
namespace Tests;

public sealed class ConsoleJourneys : ConsoleTest
{
    [Journey(EnglishOnly = true)]
    public void Windows()
    {
        BootToShip();
        OpenConsole("Record");
        Picture("menu");
        Press("User");
        Picture("functions");
        Press("Toggle", "Show Fps Display");
        Run(2.2f);
        Picture("switches and frame rate");
        Press("Show Fps Display", "Variable");
        Picture("sliders");
        Press("Quality");
        Picture("quality");

        // Accents, percent signs and hashes could be taken for formatting, so the log picture
        // shows whether they come out as written.
        Arbiscope.LogWarning("[Texts] Coração, ação: 100%s%n ## all shown as written");
        Press("Main", "Console", "Marker");
        Picture("log");
        Press("Filter");
        Picture("filter");
        Press("X", "Application");
        Picture("application");
        Press("X", "System", "Device");
        Picture("system");
        Press("X", "Hierarchy", Scenes.AllRoots.First(root => root.ActiveSelf && root.Transform.ChildCount > 0).Name);
        Picture("hierarchy");
        // Made while the hierarchy is already open, so it is listed only after Refresh.
        SceneObject halo = MakeObject("""{ "name": "Halo", "components": { "Renderer": { "Mesh": "meshes/quad", "Materials": "materials/halo" } } }""");
        Press("Refresh", halo.Name);
        Picture("thumbnail");
        Press("X", "Objects", "Type:*", "Mesh (*", "Sort");
        Picture("objects");
        Press("X", "Profiler");
        // Three slow frames before twenty normal ones give the profiler a difference to show.
        Step(3, dt: 0.04f);
        Step(20);
        Picture("profiler");

        Press("X", "Helper");
        Picture("helper tab");
        Press("Time Controls", "Game Time", "Memory", "Mouse Position", "Code Timers", "Custom Text", "Screenshot", "Helpers");
        Run(1.1f);
        Picture("overlay");
        Press("^");
        Picture("minimised");
        Press("v", "X", "Main", "+2");
        Picture("largest");
        Press("-2");
        Picture("smallest");

        Press("0", "X");
        Arbiscope.ExceptionPopup(true);
        // Posted so that it is thrown while the world steps and not in the test itself.
        World.Post(() => throw new InvalidOperationException("A fault on purpose."));
        Step(3);
        ExpectError("on purpose");
        Picture("exception");
    }
}
