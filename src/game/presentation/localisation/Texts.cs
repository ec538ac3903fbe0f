namespace Zimbler.Presentation;

/// <summary>The short way to a text in the player's language.</summary>
public static class Texts
{
    public static string Of(LocalisationEnum key) => LocalisationManager.Instance.GetLocalisation(key);

    public static string Of(LocalisationEnum key, params string[] values) => LocalisationManager.Instance.GetLocalisation(key, values);
}
