namespace Zimbler.Foundation;

/// <summary>How authoring tools show an integer curve: its colour, and the part of time and value that is in view.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class IntegerAnimCurveAttribute(float r, float g, float b, float timeMin, float timeMax, float valueMin, float valueMax) : Attribute
{
    public readonly Colour curveColor = new(r, g, b);
    public readonly Rect ranges = new(timeMin, valueMin, timeMax - timeMin, valueMax - valueMin);

    public IntegerAnimCurveAttribute(float r, float g, float b) : this(r, g, b, 0f, 0f, 0f, 0f)
    {
    }

    public IntegerAnimCurveAttribute(float timeMin, float timeMax, float valueMin, float valueMax)
        : this(0f, 1f, 0f, timeMin, timeMax, valueMin, valueMax)
    {
    }
}
