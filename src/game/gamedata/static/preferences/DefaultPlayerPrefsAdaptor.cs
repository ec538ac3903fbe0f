namespace Zimbler.Data;

/// <summary>The adaptor over the game's own preferences. Nothing in the game uses it.</summary>
public sealed class DefaultPlayerPrefsAdaptor : PrefsAdaptor
{
    protected override PreferenceStore Store => Preferences.Store;
}
