namespace Zimbler.Foundation;

/// <summary>Warns an author whose tool is not the release that the content was made with. Nothing in the game uses it.</summary>
public sealed class EditorVersionCheck : Component
{
    [Authored] private string m_ExpectedVersion = "1.0.0";

    protected override void OnStart()
    {
        string expected = m_ExpectedVersion.Trim();
        if (!Authoring.IsPlaying && Authoring.EditorVersion != expected)
        {
            Logger.Error($"[EditorVersionCheck] This is version {Authoring.EditorVersion}; the project expects {expected}.");
        }
    }
}
