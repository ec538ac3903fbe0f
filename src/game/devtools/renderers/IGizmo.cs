namespace Zimbler.DevTools;

/// <summary>A component with something to show while "Collision Debug" is on.</summary>
public interface IGizmo
{
    void DrawGizmo(in GizmoPen pen);
}
