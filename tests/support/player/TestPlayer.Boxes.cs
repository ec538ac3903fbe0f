namespace Tests;

// The gestures that open a loot box.
public sealed partial class TestPlayer
{
    /// <summary>The line to follow on the egg, from its beacon on.</summary>
    public static Vector2[] Star { get; } =
        [new(44, 61), new(143, 46), new(71, -23), new(88, -121), new(0, -75), new(-88, -121), new(-71, -23), new(-143, 46), new(-44, 61), new(0, 150)];

    private static LootBoxOpener? Opener => TopPanel!.GetComponentInChildren<LootBoxOpener>();

    /// <summary>Makes the gesture that the box on top asks for, once it has landed.</summary>
    public void OpenBox(Action? halfway = null)
    {
        WaitUntil(() => Opener != null, "the box to land");
        switch (Opener)
        {
            case DrawLineLootBoxOpener:
                Grab("Opener", () => InTwoHalves(() => Trace([new(30, -130)]), () => Trace([new(30, -350)])));
                break;
            case FingerScanLootBoxOpener:
                Grab("Scanner", () => InTwoHalves(() => Wait(0.6f), () => Wait(0.5f)));
                break;
            case KeypadLootBoxOpener:
                InTwoHalves(() => Type(3, 1), () => Type(DoubleClicksAfter == null ? [6, 8] : []));
                WaitUntil(() => Opener == null, "the safe to think it over");
                break;
            default:
                Grab("Beacon", () => InTwoHalves(() => Trace(Star[..4]), () => Trace(Star[4..])));
                break;
        }

        void InTwoHalves(Action first, Action second)
        {
            first();
            halfway?.Invoke();
            second();
        }
    }

    /// <summary>Moves the pointer through points of the box's opener.</summary>
    public void Trace(Vector2[] points)
    {
        Transform opener = Opener!.Transform;
        Camera camera = opener.GetComponentInParent<Canvas>()!.Camera!;
        Array.ForEach(points, point => Glide(camera.WorldToScreen(opener.TransformPoint(new Vector3(point, 0f))).AsVector2()));
    }

    /// <summary>Presses keys of the safe, by their places.</summary>
    public void Type(params int[] places)
    {
        List<KeypadOpenerButton> keys = [];
        TopPanel!.GetComponentsInChildren(keys);
        Array.ForEach(places, place => Click(keys[place]));
    }
}
