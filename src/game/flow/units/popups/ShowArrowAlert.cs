using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Puts arrows on the top panel. Hand its value to <see cref="DestroyObject"/> to take them away.</summary>
public sealed class ShowArrowAlert : ActionUnit
{
    private SceneObject? m_Arrows;

    public ValueInput<Vector2> Position { get; } = new("Position");

    public ValueInput<int> Sector { get; } = new("Sector");

    /// <summary>Something of the ship or its HUD. The arrows then follow it, whatever the window's shape.</summary>
    public ValueInput<SceneObject?> Target { get; } = new("Target");

    public ValueOutput<SceneObject?> ArrowAlertObject => field ??= new("ArrowAlertObject", () => m_Arrows);

    protected override void Act()
    {
        m_Arrows = Resources.Load<SceneObject>("ArrowAlert")!.Copy(Panels.TopPanel?.Transform);
        m_Arrows.GetComponent<RectTransform>()!.Position = Position.Value;
        m_Arrows.GetComponent<ArrowAlert>()!.MySectorIndex = Sector.Value;
        m_Arrows.GetComponent<ArrowAlert>()!.FindTarget = Target.IsConnected ? () => Target.Value : null;
    }
}
