namespace Zimbler.Presentation;

/// <summary>The languages the game knows. The name is the language's text file; the number is in save files.</summary>
public enum LanguageEnum
{
    da,
    de,
    en,
    es,
    es_419,
    fr,
    it,
    pt,
    pt_br,
    us,
    Gibberish,
}
