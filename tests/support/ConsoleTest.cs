namespace Tests;

/// <summary>A world with the developer console, worked by keys and pointer alone.</summary>
public abstract class ConsoleTest : GameTest
{
    protected ConsoleTest()
    {
        DeveloperTools.SwitchOn();
        DeveloperTools.Install();
    }

    protected static Arbiscope Dev => Arbiscope.Instance!;

    protected static IEnumerable<GuiControl> Controls => DebugGui.Finished?.Controls ?? [];

    protected static string[] Shown => [.. Controls.Where(IsInSight).Select(control => control.Label)];

    /// <summary>The names of all that stands on the User tab.</summary>
    protected static string[] Entries =>
    [
        .. Dev.Registered.Functions.Listed.Select(listed => listed.Entry.Name).Order(),
        .. Dev.Registered.Toggles.Listed.Select(listed => listed.Entry.Name).Order(),
        .. Dev.Registered.Variables.Listed.Select(listed => listed.Entry.Name).Order(),
    ];

    /// <summary>Runs entries of the User tab without opening it.</summary>
    protected static void Call(params string[] labels)
    {
        foreach (string label in labels)
        {
            Assert.Contains(label, Entries);
            Arbiscope.CallFunction(label);
        }
    }

    /// <summary>Opens the menu, and presses these in turn.</summary>
    protected void OpenConsole(params string[] labels)
    {
        Player.Press(Key.RightAlt, Key.Digit0);
        Step(2);
        Press(labels);
    }

    /// <summary>Presses each in turn. A label that ends in * stands for all that begin so.</summary>
    protected void Press(params string[] labels)
    {
        foreach (string label in labels)
        {
            Vector2 place = Find(label).Area.Centre;
            DragMouse(place, place);
        }
    }

    /// <summary>The first control with this label, or the last. He turns the wheel for one that lies further down.</summary>
    protected GuiControl Find(string label, bool last = false)
    {
        for (int turns = 0; turns < 100; turns++)
        {
            GuiControl[] found = [.. Controls.Where(control => label.EndsWith('*') ? control.Label.StartsWith(label[..^1]) : control.Label == label)];
            Assert.True(found.Length > 0, $"No '{label}' among: {string.Join(" | ", Shown)}");
            if (IsInSight(found[last ? ^1 : 0]))
            {
                return found[last ? ^1 : 0];
            }

            InputFeed.PointerMoved(Input.MousePointer, Controls.Last(IsInSight).Area.Centre);
            InputFeed.Wheel(-0.5f);
            Step(3);
        }

        throw new InvalidOperationException($"'{label}' cannot be scrolled into sight.");
    }

    protected void DragMouse(Vector2 from, Vector2 to)
    {
        InputFeed.PointerDown(Input.MousePointer, from);
        Step();
        InputFeed.PointerMoved(Input.MousePointer, to);
        Step();
        InputFeed.PointerUp(Input.MousePointer, to);
        Step(3);
    }

    private static bool IsInSight(GuiControl control) => control.Area is { Width: > 0f, Height: > 10f };
}
