namespace Zimbler.Presentation;

/// <summary>Knows which way up the game was started. Nothing in the game uses it.</summary>
public sealed class OriantationController : SceneSingleton<OriantationController>
{
    /// <summary>Held for whoever sets it. To hear of changes, listen to <see cref="Screen.OrientationChanged"/>.</summary>
    public Action<ScreenOrientation>? Callback { get; set; }

    public ScreenOrientation CurrentDeviceOrientation { get; private set; }

    /// <summary>The aspect that was asked about last.</summary>
    public float ScreenAspect { get; private set; }

    public ScreenOrientation OriantationViaAspect(float aspect) =>
        (ScreenAspect = aspect) >= 1 ? ScreenOrientation.Landscape : ScreenOrientation.Portrait;

    protected override void OnCreate()
    {
        base.OnCreate();
        CurrentDeviceOrientation = Screen.Orientation;
    }
}
