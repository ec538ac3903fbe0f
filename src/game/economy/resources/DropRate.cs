/*
 * Pairs a resource with its weight in a draw, and reports an entry whose resource was never set.
 */
namespace Zimbler.Economy;

/// <summary>One outcome of a resource drop.</summary>
public sealed class DropRate : IValidatable
{
    private Resource m_Resource;
    [GteFloat(0)] private float m_Weight;

    public Resource Resource { get => m_Resource; init => m_Resource = value; }

    public float Weight { get => m_Weight; init => m_Weight = value; }

    public void Validate(ValidationResultBuilder result)
    {
        // Nan is the first value of the enum, so it is what an unassigned field holds. Nothing is
        // added to a result that has already failed.
        if (result.Valid && m_Resource == Resource.Nan)
        {
            result.LogError("[DropRate] Resource in DropRate cannot be NaN");
        }
    }

    public override string ToString() => $"{m_Resource} Weight: {m_Weight}";
}
