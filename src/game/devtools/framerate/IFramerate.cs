namespace Zimbler.DevTools;

/// <summary>Frames a second, over a ring of samples.</summary>
public interface IFramerate
{
    /// <summary>Setting it starts a new ring.</summary>
    int SampleSize { get; set; }

    float Minimum { get; }

    float Average { get; }

    float Maximum { get; }
}
