/*
 * Keeps the open panels in a list whose last element is the top. Push and the pops change the list
 * and tell the panel at once, but only raise m_RefreshStack for the rest. OnLateFrame then hides,
 * shows and focuses panels to match the list, and repeats this while callbacks keep changing it.
 * Panels come from GetPanel and go back through _Popped, so OnCreate has to fill the pools before
 * the first push.
 */
namespace Zimbler.Presentation;

/// <summary>The one stack on which every screen and popup is shown. It also owns the screen fade and the interface sounds.</summary>
public sealed partial class UIManager : NimbralEngine.SceneSingleton<UIManager>
{
    private const string DestroyedEntry = "UIManager: Detected null element in stack, panel may have been destroyed.";

    private readonly List<UIPanel> m_Stack = new(16);
    private bool m_RefreshStack;
    private UIPanel? m_FocusedPanel;

    public UIPanel? TopPanel => m_Stack.Count > 0 ? m_Stack[^1] : null;

    /// <summary>The topmost panel that is not an <see cref="Overlay"/>.</summary>
    public UIPanel? FrontPanel => m_Stack.FindLast(static panel => panel != null && panel.GetComponent<Overlay>() == null);

    public int StackSize => m_Stack.Count;

    /// <summary>The topmost that fits.</summary>
    public UIPanel? FindOnStack(Predicate<UIPanel> fits) => m_Stack.FindLast(fits);

    /// <summary>Puts a panel of exactly this class on top. It can be set up at once and shows at the end of the frame.</summary>
    public T? Push<T>()
        where T : UIPanel
    {
        T? panel = GetPanel<T>();
        if (panel == null)
        {
            Logger.Error($"UIManager: Could not push UIPanel of type {typeof(T).Name}.");
            return null;
        }

        if (m_Stack.Contains(panel))
        {
            Logger.Error("UIManager: Internal UIManager error, found UIPanel for display that is already on the stack.");
            return null;
        }

        // Added before its callback runs, so a panel pushed from OnPushedToStack lands above this
        // one, and PopSelf already finds it.
        m_Stack.Add(panel);
        m_RefreshStack = true;
        panel._Pushed();
        return panel;
    }

    public void Pop()
    {
        if (m_Stack.Count == 0)
        {
            Logger.Error("UIManager: Cannot pop UIPanel from the menu stack as its currently empty.");
        }
        else if (!PopAt(m_Stack.Count - 1))
        {
            Logger.Error("UIManager: Popped null panel from the UIStack. Has UIPanel been removed through Destroy(...)?");
        }
    }

    /// <summary>Pops every panel, top first.</summary>
    public void ClearStack()
    {
        // Destroyed entries are removed too, so the loop moves on. Panels that callbacks push
        // meanwhile are also popped.
        while (m_Stack.Count > 0)
        {
            PopAt(m_Stack.Count - 1);
        }
    }

    internal bool Remove(UIPanel panel) => m_Stack.IndexOf(panel) is >= 0 and int index && PopAt(index);

    protected override void OnCreate()
    {
        if (m_FadeImage == null)
        {
            Logger.Error("UIManager: No fade Image has been set. Quiting initialization of UIManager singleton.");
            return;
        }

        if (m_DisplayArea == null)
        {
            Logger.Error("UIManager: No display area canvas is set. Quiting initialization of UIManager singleton.");
            return;
        }

        CreateAudioSources();
        CreatePools(m_DisplayArea);
        base.OnCreate();
    }

    protected override void OnLateFrame()
    {
        // Callbacks may push and pop; the pass then starts over, so the stack is settled when the frame is drawn.
        do
        {
            // Lowered before any callback runs, so a change made during the pass raises it again.
            // A callback that changed the stack in every pass would keep this loop from ending.
            m_RefreshStack = false;
            // Has to come before UpdateVisibility, which reads Fullscreen from the entries without
            // a null check.
            if (m_Stack.RemoveAll(static panel => panel == null) > 0)
            {
                Logger.Error(DestroyedEntry);
            }

            UpdateVisibility();
            if (!m_RefreshStack)
            {
                UpdateFocus();
            }
        }
        while (m_RefreshStack);
    }

    private bool PopAt(int index)
    {
        UIPanel panel = m_Stack[index];
        // Removed before _Popped, so its callback sees the stack without this panel and can push
        // the next one.
        m_Stack.RemoveAt(index);
        m_RefreshStack = true;
        if (panel == null)
        {
            return false;
        }

        panel._Popped(this);
        return true;
    }

    private void UpdateVisibility()
    {
        // With A, full-screen B and C from the bottom up, this is 1: A is hidden, B and C are
        // shown. Without a full-screen panel, -1 becomes 0 and all are shown. Both loops stop once
        // a callback changes the stack, because their indices may no longer fit.
        int firstVisible = Math.Max(0, m_Stack.FindLastIndex(static panel => panel.Fullscreen));
        for (int i = firstVisible - 1; i >= 0 && !m_RefreshStack; i--)
        {
            if (m_Stack[i] != null && m_Stack[i].Showing)
            {
                m_Stack[i]._Hide(this);
            }
        }

        for (int i = firstVisible; i < m_Stack.Count && !m_RefreshStack; i++)
        {
            if (m_Stack[i] != null && !m_Stack[i].Showing)
            {
                m_Stack[i]._Show(this);
            }
        }
    }

    private void UpdateFocus()
    {
        UIPanel? top = TopPanel;
        // Popping or hiding clears Focued, so such a panel is not told that it lost focus. An
        // instance popped and pushed again within a frame gains focus anew for the same reason.
        if (m_FocusedPanel != null && m_FocusedPanel.Focued)
        {
            if (m_FocusedPanel == top)
            {
                return;
            }

            m_FocusedPanel._LostFocus();
            m_FocusedPanel = null;
        }

        // OnLostFocus may have changed the stack, and then top is out of date; the next pass picks
        // again.
        if (top != null && !m_RefreshStack)
        {
            m_FocusedPanel = top;
            top._GainedFocus();
        }
    }
}
