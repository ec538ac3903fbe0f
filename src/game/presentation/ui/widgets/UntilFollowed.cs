namespace Zimbler.Presentation;

/// <summary>A hint that is seen until the player has done what it says, and never again.</summary>
public sealed class UntilFollowed : Component
{
    /// <summary>Its name among the preferences.</summary>
    [Authored] private string m_Key = "";

    public void Follow()
    {
        Preferences.SetInt(m_Key, 1);
        OnEnable();
    }

    protected override void OnEnable() => GetComponent<CanvasGroup>()!.Alpha = Preferences.GetInt(m_Key) == 0 ? 1f : 0f;
}
