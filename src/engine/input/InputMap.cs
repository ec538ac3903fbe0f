namespace Engine;

/// <summary>Which keys stand behind the named axes and buttons: content/input.asset.</summary>
public sealed class InputMap : Asset
{
    public Dictionary<string, Axis> Axes = [];
    public Dictionary<string, Key[]> Buttons = [];

    public sealed class Axis
    {
        public Key[] Negative = [];
        public Key[] Positive = [];
    }
}
