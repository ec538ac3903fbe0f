namespace Zimbler.Lifecycle;

/// <summary>The states of a bar that shows a combo running out.</summary>
public static class ScoreComboBar
{
    public enum eState
    {
        Normal,
        Warning,
    }
}
