namespace Zimbler.Presentation;

/// <summary>The short way to a text in the player's language.</summary>
public static class Texts
{
    public static string Of(LocalisationEnum key) => LocalisationManager.Instance.GetLocalisation(key);

    public static string Of(LocalisationEnum key, params string[] values) => LocalisationManager.Instance.GetLocalisation(key, values);

    /// <summary>For a key that is put together, such as one for each value of an enumeration.</summary>
    public static string Of(string key) => LocalisationManager.Instance.GetLocalisation(key);

    /// <summary>A common noun that also stands alone on labels, as it is written inside a sentence: "blue coins".</summary>
    public static string Inside(string name) => name.ToLowerInvariant();

    /// <summary>"3/5", and never more than the total.</summary>
    public static string OutOf(int found, int total) => $"{Math.Min(found, total)}/{total}";
}
