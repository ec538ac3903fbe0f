/*
 * Checks how texts are chosen and found: the start language, broken files, plurals, placeholders,
 * deltas and numbered sequences. Tests set the device or add files before they first touch Texts,
 * because the manager picks its language and reads its files when it comes to life. Failed
 * look-ups return a visible text instead of throwing, and the expected errors are claimed with
 * ExpectError.
 */
namespace Tests;

public class LocalisationTests : WorldTest
{
    private static LocalisationManager Texts => LocalisationManager.Instance;

    /// <summary>
    /// Portuguese of either country leads to pt_br, and an empty locale to English.
    /// </summary>
    [Theory]
    [InlineData("pt_BR", "Sinomusgo", LanguageEnum.pt_br)]
    [InlineData("pt_PT", "Sinomusgo", LanguageEnum.pt_br)]
    [InlineData("en_GB", "Mossbell", LanguageEnum.en)]
    [InlineData("", "Mossbell", LanguageEnum.en)]
    public void TheDeviceChoosesTheStartLanguage(string locale, string planet, LanguageEnum firstBoot)
    {
        World.Doors.Device = new MemoryDevice { Locale = locale };

        Assert.Equal(planet, new InspectorLocalisation(LocalisationEnum.World1_Name).LocalisedText);
        Assert.Equal(firstBoot, LocalisationManager.ConvertFromSystemLanguage(locale));
    }

    [Fact]
    public void AStartLanguageWithoutAFileFallsBack()
    {
        World.Doors.Device = new MemoryDevice { Locale = "pt_BR" };
        // The file exists but holds a list instead of an object, so it is refused and English
        // takes over.
        AddFile("Resources/pt_br.json", "[]");

        Assert.Equal("en", Texts.CurrentLanguage);
        ExpectError("Resources/pt_br: It must hold one object.");
    }

    [Fact]
    public void ABrokenFileIsToldAndCostsOnlyItsOwnTexts()
    {
        // The missing comma spoils the whole file, so its World1_Name is gone, while World2_Name
        // is still found.
        AddFile("texts/mossbell.json", """{ "World1_Name": ["Mossbell" "Sinomusgo"] }""");

        Assert.Equal((false, true), (Texts.HasLocalisation("World1_Name"), Texts.HasLocalisation("World2_Name")));
        ExpectError("[TextFiles] texts/mossbell: ");
    }

    [Fact]
    public void EveryAttemptToLoadAnotherLanguageIsAnnounced()
    {
        var loads = 0;
        Texts.LoadLanguageCallback = () => loads++;
        // English is already loaded, so asking for it again is not announced.
        Texts.LoadLocalisation("en");
        Assert.Equal(0, loads);

        Texts.LoadLocalisation("da");

        // The callback came although the language brought no text for Loading, so it announces the
        // attempt and not its success.
        Assert.Equal((1, "MISSING TEXT - Loading"), (loads, Texts.GetLocalisation(LocalisationEnum.Loading)));
        Assert.Empty(Texts.FindLocalisationWithName(""));
    }

    [Fact]
    public void LookUpsNeverFail()
    {
        // The debug flag puts square brackets around each text that is found. The replies for
        // missing texts stay without them.
        AddFile("Resources/LocalisationManager.asset", """{ "$type": "LocalisationManager", "m_Debug": true }""");
        AddFile("Resources/en.json", """{ "Day": 1, "Days": "{0} days", "Hours": "{1} h", "Lives": null }""");

        // An amount of 1 reads Day, where the number 1 serves as text, and 0 and 2 read Days. The
        // placeholder stays, as no value is passed for it.
        Assert.Equal(["[1]", "[{0} days]", "[{0} days]"], ((int[])[1, 0, 2]).Select(amount => Texts.GetLocalisationPlural("Day", amount)));
        Assert.Equal("[3 days]", Texts.GetLocalisation(LocalisationEnum.Days, "3"));
        Assert.Equal("[]", Texts.GetLocalisation(LocalisationEnum.Lives));
        Assert.Equal("MISSING TEXT - Week", Texts.GetLocalisation("Week"));
        Assert.Equal("TEXT IS NULL", default(InspectorLocalisation).LocalisedText);
        // The text asks for a second value and gets one, so it comes back unfilled and an error is
        // logged.
        Assert.Equal("[{1} h]", Texts.GetLocalisation(LocalisationEnum.Hours, "3"));
        ExpectError("The text Hours does not fit");
    }

    [Fact]
    public void ADeltaReplacesOnlyTextsThatExistInTheCurrentLanguage()
    {
        Texts.LoadLocalisationDelta(JsonDictionary.ParseObject("""{ "en": { "Day": "Sol", "Week": "7" }, "pt_br": { "Lives": "V" } }"""));

        // Week is not among the English texts and is left out, and the change to Lives belongs to
        // a language that isn't loaded.
        Assert.Equal(("Sol", "Lives", false), (Texts.GetLocalisation("Day"), Texts.GetLocalisation("Lives"), Texts.HasLocalisation("Week")));
    }

    [Fact]
    public void ASequenceEndsAtItsFirstGap()
    {
        // Level 3 has no text, so the search stops there although the end is 10.
        Assert.Equal([LocalisationEnum.Chase_Level1, LocalisationEnum.Chase_Level2], Texts.GetLocalisationSequence("Chase_Level", 1, 10));
        Assert.Null(Texts.GetLocalisationSequence("Chase_Level", 2, 1));
        ExpectError("End value must be greater than or equal to start.");
    }
}
