namespace Engine;

/// <summary>Something is wrong in a content file. The loader logs it with file, object and field, and reads on.</summary>
public sealed class ContentException(string message) : Exception(message)
{
    public static void Unless(bool condition, string problem)
    {
        if (!condition)
        {
            throw new ContentException(problem);
        }
    }
}
