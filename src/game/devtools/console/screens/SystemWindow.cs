/*
 * Prints three pages of facts as plain lines. Draw asks for the strings of the chosen page alone,
 * and builds them anew on each pass, so values such as the screen size follow changes while the
 * window is open. Each page is a method that returns finished lines, and Draw only indents them.
 */
using System.Runtime.InteropServices;

namespace Zimbler.DevTools;

/// <summary>Facts about the engine, the machine and its graphics.</summary>
public sealed class SystemWindow(Arbiscope owner) : ConsoleWindow(owner)
{
    /// <summary>
    /// Stands both for facts that turn out to be null and for lines that have no source here at
    /// all.
    /// </summary>
    private const string Unknown = "n/a";

    private int m_Page;

    /// <summary>
    /// The height is above zero, so WindowFrame takes it as it is and does not fit the frame to the
    /// text.
    /// </summary>
    public override Vector2 Size => VirtualScreen.Size * new Vector2(0.9f, 0.5f);

    /// <summary>
    /// Both coordinates are given, so WindowFrame neither centres the window nor keeps the last
    /// corner, and it opens at the top left.
    /// </summary>
    public override (float? X, float? Y) Opening(Vector2 last) => (0f, 0f);

    public override void Draw(Gui gui)
    {
        Tabs(gui, ["Engine", "OS", "Device"], ref m_Page);
        using Gui.Scope list = List(gui);
        // The last arm takes every page but 0 and 1, so a fourth tab would show the device facts
        // until it gets its own arm.
        foreach (string fact in m_Page switch { 0 => EngineFacts(), 1 => MachineFacts(), _ => DeviceFacts(GraphicsFacts.Current) })
        {
            gui.Indent(10f).Paragraph(fact);
        }
    }

    /// <summary>
    /// Takes an object so that numbers and strings go through the same test; a null, or a ToString
    /// that gives null, becomes the placeholder.
    /// </summary>
    private static string Known(object? fact) => fact?.ToString() ?? Unknown;

    private static string[] EngineFacts() =>
    [
        $"Data Path : {AppContext.BaseDirectory}",
        $"Persistent Data Path : {DataFolder.Location}",
        $"Engine Version : {Application.Version}",
        $"Platform Name : {Device.Platform}",
        $"Streamed Bytes : {Unknown}",
        $"System Language : {Device.Locale}",
        $"Level Count : {Scenes.Loaded.Count}",
        $"Run In Background : {true}",
    ];

    /// <summary>
    /// Vibration, Gyroscope and Accelerometer all print Device.IsMobile, so they tell the class of
    /// device and not a probe of the hardware.
    /// </summary>
    private static string[] MachineFacts() =>
    [
        $"Device Model : {Device.Model}",
        $"Device Name : {Device.Name}",
        $"Device Type : {Device.Platform}",
        $"Device Unique Identifier : {Device.UniqueId}",
        $"Vibration : {Device.IsMobile}",
        $"Gyroscope : {Device.IsMobile}",
        $"Accelerometer : {Device.IsMobile}",
        $"OS : {Device.OperatingSystem}",
        $"System Memory Size : {Device.MemoryMegabytes}",
        $"Processor Type : {RuntimeInformation.ProcessArchitecture}",
        $"Processor Count : {Device.ProcessorCount}",
        $"Device Orientation : {Unknown}",
    ];

    private static string[] DeviceFacts(GraphicsFacts graphics) =>
    [
        $"Resolution : {Known(graphics.MonitorWidth)} x {Known(graphics.MonitorHeight)} @ {graphics.RefreshRate}",
        $"Display : {Screen.Width} x {Screen.Height}",
        $"Graphics Device ID : {Unknown}",
        $"Graphics Device Name: {Known(graphics.Name)}",
        $"Graphics Device Vendor: {Known(graphics.Vendor)}",
        $"Graphics Device Version: {Known(graphics.Version)}",
        $"DPI {Known(graphics.Dpi)}",
        $"Orientation {Screen.Orientation}",
        $"Graphics Memory Size : {Unknown}",
        $"Shader Level : {Known(graphics.ShaderLevel)}",
        $"Max Texture Size : {Known(graphics.MaxTextureSize)}",
        $"Shadows : {Unknown}",
        $"Image Effects : {true}",
        $"Sparse Textures : {Unknown}",
        $"Render To Cubemap : {Unknown}",
        "Speaker Mode : Stereo",
    ];
}
