namespace Zimbler.Quests;

/// <summary>What the HUD calls out when a run does well for an event.</summary>
public sealed class EventToast : Component
{
    [Authored] private Sprite m_ToastIcon = null!;
    [Authored] private ToastData[] m_ToastData = [];

    public Sprite ToastIcon => m_ToastIcon;

    public ToastData RandomToastData => Draw(m_ToastData);

    /// <summary>Any one of the lines; an empty one if there are none.</summary>
    public static ToastData Draw(ToastData[] lines) => lines.Length == 0 ? default : lines[Chance.Range(0, lines.Length)];

    public ToastData GetToastData(int index) => m_ToastData.Length == 0 ? default : m_ToastData[Math.Clamp(index, 0, m_ToastData.Length - 1)];

    /// <summary>A line and its sound.</summary>
    public struct ToastData
    {
        public InspectorLocalisation m_Text;
        public AudioClipBase? m_Audio;
    }
}
