namespace Zimbler.Online;

/// <summary>Counts runs, to ask for a rating at every sixth until one was given. Nothing in the game uses it.</summary>
public static class RateThisApp
{
    public const int runsBeforePrompt = 5;

    private const string COUNTER_NAME = "APP_RUN_COUNT";
    private const string RATED_FLAG_NAME = "HAS_RATED_APP";

    public static void OpenOrResume(Action showPrompt)
    {
        if (Preferences.GetInt(RATED_FLAG_NAME) == 1)
        {
            return;
        }

        int count = Math.Max(Preferences.GetInt(COUNTER_NAME), 0);
        Logger.Info($"Run counter = {count}  vs threshold = {runsBeforePrompt}");
        if (count >= runsBeforePrompt)
        {
            showPrompt();
        }

        Preferences.SetInt(COUNTER_NAME, count < runsBeforePrompt ? count + 1 : 0);
        Preferences.Save();
    }

    public static void UserHasRated()
    {
        Preferences.SetInt(RATED_FLAG_NAME, 1);
        Preferences.Save();
    }
}
