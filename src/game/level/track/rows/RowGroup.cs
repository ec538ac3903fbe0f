namespace Zimbler.Level;

/// <summary>Holds rows without being one.</summary>
public class RowGroup : BaseRow
{
    protected override void RegisterRow()
    {
    }
}
