/*
 * Hooks each wrapper onto the one before it and returns the last, or the bare stream when there
 * are none.
 */
namespace Zimbler.Data;

/// <summary>The wrappers of one provider, innermost first.</summary>
public sealed class PreprocessorList(IEnumerable<Preprocessor> preprocessors) : List<Preprocessor>(preprocessors)
{
    public Stream GetStream(Stream stream)
    {
        foreach (Preprocessor preprocessor in this)
        {
            // Wrappers are reused, so a stream returned earlier now acts on the new data.
            preprocessor.Data = stream;
            stream = preprocessor;
        }

        return stream;
    }
}
