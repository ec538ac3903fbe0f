using Desktop;

namespace Benchmarks;

/// <summary>The first level in the real window, with a fresh profile and a clock that steps evenly.</summary>
internal static class WindowedLevel
{
    public static void Play(string size, Action<Session> play)
    {
        DirectoryInfo data = Directory.CreateTempSubdirectory("zimbler-");
        Options.TryParse(
            ["--size", size, "--no-smoothing", "--fixed-step", "--level", "solarsystem01-world1-level0", "--data", data.FullName], out Options options, out _);
        using (var session = new Session(options, FolderContentSource.NearProgram()))
        {
            play(session);
        }

        data.Delete(recursive: true);
    }

    public static PlayerController WaitForTheHero(Session session)
    {
        while (PlayerController.Instance == null || !PlayerController.Instance.GameRunning)
        {
            if (UIManager.Instance != null && UIManager.Instance.TopPanel is ConnectionPopup)
            {
                throw new InvalidOperationException("The level did not load.");
            }

            session.Frame();
        }

        return PlayerController.Instance;
    }
}
