namespace Zimbler.Presentation;

/// <summary>The guard against double taps: a button's handler asks for the lock first, and holds it until the frame ends.</summary>
public static class UserInputLock
{
    private static bool s_IsLocked;
    private static Helper? s_Helper;

    static UserInputLock() => World.OnReset(() =>
    {
        s_IsLocked = false;
        s_Helper = null;
    });

    /// <summary>True for the first caller in a frame.</summary>
    public static bool AttemptLock()
    {
        if (s_IsLocked)
        {
            return false;
        }

        Lock();
        return true;
    }

    public static void Lock()
    {
        s_IsLocked = true;
        if (s_Helper == null)
        {
            s_Helper = new SceneObject("[UserInputContext]").AddComponent<Helper>();

            // Were it unloaded with a scene before the release, every button would stay dead.
            s_Helper.SceneObject.MakePersistent();
        }

        s_Helper.StartRoutine(ReleaseAtEndOfFrame());
    }

    public static void Release() => s_IsLocked = false;

    private static IEnumerator<Wait> ReleaseAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        Release();
    }

    private sealed class Helper : Component
    {
        protected override void OnDestroy() => Release();
    }
}
