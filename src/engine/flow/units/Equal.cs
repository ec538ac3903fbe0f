namespace Engine.FlowUnits;

/// <summary>Numbers are equal whether they are whole or not, and a value of an enumeration equals its name.</summary>
public sealed class Equal : Comparison<object?>
{
    protected internal override void Check()
    {
        if (A.Source?.Type is { IsEnum: true } type && B.Source == null)
        {
            ContentException.Unless(B.Value is string name && Enum.IsDefined(type, name), $"'{B.Value}' is no {type.Name}");
        }
    }

    protected override bool Read() => (A.Value, B.Value) switch
    {
        ((int or float) and var a, (int or float) and var b) => Convert.ToSingle(a) == Convert.ToSingle(b),
        (Enum a, string b) => a.ToString() == b,
        var (a, b) => Equals(a, b),
    };
}
