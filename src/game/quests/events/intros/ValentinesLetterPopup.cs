/*
 * Takes the player through a letter in fixed steps, kept in m_State. The animator reports when the
 * envelope may be clicked and when it is open; a drag to the highest point then starts the
 * reading. ReadOn shows the queued lines one after another, and when none is left triggers the
 * animation at whose end ClosePopup is called.
 */
namespace Zimbler.Quests;

/// <summary>A letter that is clicked open and dragged out of its envelope. Mystery reads it, although he has never seen it before.</summary>
public sealed class ValentinesLetterPopup : UIPanel, IPointerHandler
{
    private const float PauseBeforeReading = 0.75f;

    [Authored] private Animator m_Animator = null!;
    [Authored] private RectTransform m_LetterDragger = null!;
    [Authored] private float m_LowestLetterPoint;
    [Authored] private float m_HighestLetterPoint;

    private readonly Queue<string> m_Dialogue = [];
    private Action? m_Callback;
    private float m_ClickY;
    private float m_LetterDragStartY;
    private eState m_State;

    public enum eState
    {
        Intro,
        WaitingToOpen,
        Opening,
        Opened,
        DraggedOut,
    }

    private float LetterY
    {
        get => m_LetterDragger.Position.Y;
        // Clamped, so the letter can reach the highest point but not pass it. OnDrag relies on
        // that to know when it is out.
        set => m_LetterDragger.Position = m_LetterDragger.Position with { Y = Maths.Clamp(value, m_LowestLetterPoint, m_HighestLetterPoint) };
    }

    /// <summary>
    /// Clears the callback, so InitialSetup has to be called after the push.
    /// </summary>
    public override void OnPushedToStack() => (m_State, LetterY, m_Callback) = (eState.Intro, m_LowestLetterPoint, null);

    /// <summary>
    /// The popup may go during the pause before reading; the pending call would then still open a
    /// line.
    /// </summary>
    public override void OnPoppedFromStack() => CancelInvoke(nameof(ReadOn));

    public void InitialSetup(IEnumerable<string> dialogue, Action? callback)
    {
        m_Callback = callback;
        m_Dialogue.Clear();
        dialogue.ToList().ForEach(m_Dialogue.Enqueue);
    }

    public void SetState(eState state) => m_State = state;

    public void ClosePopup() => PopThen(m_Callback);

    [Callable]
    public void ButtonClick_OpenLetter()
    {
        // Only the first click counts, as it leaves this state at once.
        if (m_State == eState.WaitingToOpen)
        {
            m_State = eState.Opening;
            m_Animator.SetTrigger("Open");
            m_Animator.SetBool("Opened", true);
        }
    }

    // Also in other states: a drag that began while the envelope was opening then goes on from where it is.
    void IPointerHandler.OnBeginDrag(PointerEvent pointer) => (m_ClickY, m_LetterDragStartY) = (HeightOf(pointer), LetterY);

    void IPointerHandler.OnDrag(PointerEvent pointer)
    {
        if (m_State != eState.Opened)
        {
            return;
        }

        // Moves by the distance from where the drag began, so the letter does not jump to the
        // pointer: from 100, a drag from 300 to 340 gives 140.
        LetterY = m_LetterDragStartY + HeightOf(pointer) - m_ClickY;
        if (LetterY >= m_HighestLetterPoint)
        {
            // Later drag events now return early, so the trigger and the reading come once.
            m_State = eState.DraggedOut;
            m_Animator.SetTrigger("Swiped");
            Invoke(nameof(ReadOn), PauseBeforeReading);
        }
    }

    /// <summary>
    /// Scales pixels to the canvas: with an area 1080 high on 2160 pixels, 200 becomes 100.
    /// </summary>
    private float HeightOf(PointerEvent pointer) => pointer.Position.Y * Canvas.AreaOf(Transform).Height / Canvas.PixelsOf(Transform).Height;

    /// <summary>
    /// Passes itself as the callback of each line. With two lines it runs three times, and the
    /// third finds the queue empty.
    /// </summary>
    [Callable]
    private void ReadOn()
    {
        if (!m_Dialogue.TryDequeue(out string? line))
        {
            m_Animator.SetTrigger("Out");
            return;
        }

        ShipCharacter? reader = ShipHubController.Instance != null ? ShipHubController.Instance.GetCharacter(ShipHubController.ShipCharacters.Mystery) : null;
        UIManager.Instance.Push<NarrativePopup>()?.InitialSetup(line, reader, eVoiceEmotion.Gapless, NarrativePopup.Position.Left, ReadOn);
    }
}
