namespace Zimbler.Data;

/// <summary>The words that local copies are enciphered with. They are settings; changing one makes those copies unreadable.</summary>
public static class SaveKeys
{
    public static string Progress => Word("save.keyword.progress");

    public static string Wallet => Word("save.keyword.wallet");

    public static string Settings => Word("save.keyword.settings");

    public static string Quests => Word("save.keyword.quests");

    public static string MiscData => Word("save.keyword.miscdata");

    public static string Configuration => Word("save.keyword.configuration");

    /// <summary>The enciphered local provider for a key word. All files share one IV word.</summary>
    public static LocalFile LocalCopy(string keyWord) =>
        new("", new Encryption(keyWord, Word("save.ivword"), Encryption.Method.TripleDES));

    private static string Word(string setting) => BuildTool.BuildInfo.GetStringValue(setting);
}
