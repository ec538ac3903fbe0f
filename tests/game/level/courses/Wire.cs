namespace Tests;

/// <summary>Has the kinds of fields that movers, triggers and chasers have, for the words of test courses to fill.</summary>
public sealed class Wire : Component
{
    public Vector3 Swing;
    public float Seconds;
    public string Note = "";
    public SceneObject[] Targets = [];
    public List<Vector3> Points = [];
}
