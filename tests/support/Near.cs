/*
 * Asserts that two points lie within a straight-line distance, so a NaN coordinate fails too.
 */
namespace Tests;

/// <summary>Equality up to rounding.</summary>
internal static class Near
{
    public static void Equal(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, but it is {actual}.");
}
