namespace Engine;

/// <summary>Base of buttons, toggles and sliders. One that is not interactable still takes the press, and does nothing.</summary>
public abstract class Control : Component, IPointerHandler
{
    public bool Interactable = true;

    private int m_Pointer = Input.NoPointer;
    private bool m_PressCounts;

    public bool IsPressed => Interactable && m_Pointer != Input.NoPointer;

    public bool IsHovered => Interactable && PointerRouter.Hovered == SceneObject;

    public virtual bool DragsAtOnce => false;

    /// <summary>It is interactable, and no <see cref="IPressGuard"/> holds it back.</summary>
    public bool IsReady => Interactable && GetComponent<IPressGuard>() is not { IsOpen: false };

    /// <summary>Does what a click does, if it is ready: for keys that stand for the control.</summary>
    public void Click()
    {
        if (IsReady)
        {
            GetComponent<IPressGuard>()?.OnActing();
            OnClicked();
        }
    }

    void IPointerHandler.OnPointerDown(PointerEvent pointer)
    {
        m_PressCounts = IsReady;
        m_Pointer = m_PressCounts ? pointer.PointerId : Input.NoPointer;
        ((IPointerHandler)this).OnDrag(pointer);
    }

    void IPointerHandler.OnDrag(PointerEvent pointer)
    {
        if (Interactable)
        {
            OnHeldAt(pointer.Position);
        }
    }

    void IPointerHandler.OnPointerUp(PointerEvent pointer) => m_Pointer = Input.NoPointer;

    void IPointerHandler.OnPointerClick(PointerEvent pointer)
    {
        if (m_PressCounts)
        {
            Click();
        }
    }

    protected virtual void OnHeldAt(Vector2 pixel)
    {
    }

    protected virtual void OnClicked()
    {
    }

    // A control that is switched off under the pointer never hears the release.
    protected override void OnDisable() => m_Pointer = Input.NoPointer;
}
