namespace Zimbler.Online;

/// <summary>How an advert ended.</summary>
public enum AdResult
{
    Failed,
    Skipped,
    Finished,
}
