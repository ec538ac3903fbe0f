using Xunit.Sdk;

namespace Tests;

/// <summary>
/// A test that is walked in both shapes and both languages, and whose pictures are in the album.
/// Like a theory it may take rows of texts and numbers from [InlineData] or [MemberData].
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
[XunitTestCaseDiscoverer("Tests.JourneyDiscoverer", "Tests")]
public sealed class JourneyAttribute : FactAttribute
{
    /// <summary>For what looks the same everywhere, such as a sheet of models: only wide and in English.</summary>
    public bool Once { get; set; }

    /// <summary>For long walks that are not about texts: both shapes, but only in English.</summary>
    public bool EnglishOnly { get; set; }

    internal IEnumerable<Variant> Variants => Variant.All.Where(variant => Once ? variant == default : !(EnglishOnly && variant.Portuguese));
}
