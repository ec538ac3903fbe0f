namespace Zimbler.Loading;

/// <summary>Greets a returning player with a few notes, which no change of scene cuts short.</summary>
public sealed class BootStingController : Component
{
    /// <summary>It plays by itself, if its object lives to be enabled.</summary>
    public AudioSource? m_AudioSource;

    [Authored] private float m_DestroyTime = 5f;

    protected override void OnCreate()
    {
        if (GameProgress.Instance.HasPlayedFirstLevel)
        {
            SceneObject.MakePersistent();
            Invoke(nameof(Leave), m_DestroyTime);
        }
        else
        {
            Leave();
        }
    }

    [Callable]
    private void Leave() => SceneObject.Destroy();
}
