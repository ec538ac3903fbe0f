using System.Collections;

namespace Zimbler.Data;

/// <summary>A rule on the number of elements of a collection. An absent collection has none.</summary>
public abstract class SizeBase : ValidationAttribute
{
    protected static int SizeOf(object? value) => (value as ICollection)?.Count ?? 0;
}

public sealed class MinSizeAttribute(int size) : SizeBase
{
    public override IEnumerable<string> Check(object? value) => SizeOf(value) >= size ? [] : [$"Needs at least {size} element(s)."];
}

public sealed class MaxSizeAttribute(int size) : SizeBase
{
    public override IEnumerable<string> Check(object? value) => SizeOf(value) <= size ? [] : [$"Takes at most {size} element(s)."];
}
