/*
 * True at the first child that is not null; a null parent counts as having no children and gives
 * false.
 */
namespace Engine.FlowUnits;

public sealed class HasChildren : ValueUnit<bool>
{
    public ValueInput<Transform?> Parent { get; } = new("Parent");

    protected override bool Read()
    {
        foreach (Transform child in Parent.Value is { } parent && parent != null ? parent.Children : [])
        {
            if (child != null)
            {
                return true;
            }
        }

        return false;
    }
}
