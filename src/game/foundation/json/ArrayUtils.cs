/*
 * Converts each element by its runtime type and the wanted T, keeping order and length; a null
 * sequence gives null.
 */
namespace Zimbler.Foundation;

/// <summary>Turns the untyped lists of parsed JSON into typed arrays. Nothing in the game uses it.</summary>
public static class ArrayUtils
{
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(values))]
    public static T[]? ConvertArray<T>(IEnumerable<object?>? values) => values?.Select(ConvertElement<T>).ToArray();

    private static T ConvertElement<T>(object? element)
    {
        switch (element)
        {
            case long whole:
                // The object cast makes the whole switch yield object, so each arm is boxed as its
                // own type and unboxes exactly to T. A long for any other T, string and object
                // included, throws.
                return (T)(default(T) switch
                {
                    int => (object)(int)whole,
                    float => (float)whole,
                    double => (double)whole,
                    long => whole,
                    _ => throw new InvalidCastException(
                        "Casting from long to anything other than int, float, double or long is not allowed."),
                });
            case T fitting:
                return fitting;
            case not null:
                Logger.Warning($"Could not cast {element}");
                break;
        }

        // Reached by null silently and by a misfit after the warning, so the element keeps its
        // position.
        return default!;
    }
}
