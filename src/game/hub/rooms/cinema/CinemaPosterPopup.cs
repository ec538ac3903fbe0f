namespace Zimbler.Hub;

/// <summary>One of the cinema's posters, large.</summary>
public sealed class CinemaPosterPopup : UIPanel
{
    [Authored] private Transform m_PosterParent = null!;
    [Authored] private float m_TimeOnScreen = 2f;

    private Action? m_InactiveCallback;
    private bool m_AutoDismiss;

    public void InitialSetup(SceneObject poster, bool autoDismiss, Action? callback)
    {
        (m_AutoDismiss, m_InactiveCallback) = (autoDismiss, callback);
        m_PosterParent.HoldOnly(poster);
        if (autoDismiss)
        {
            Invoke(nameof(Dismiss), m_TimeOnScreen);
        }
    }

    public override void OnPoppedFromStack() => CancelInvoke(nameof(Dismiss));

    [Callable]
    public void ButtonEvent_Dismiss()
    {
        if (!m_AutoDismiss)
        {
            Dismiss();
        }
    }

    [Callable]
    public void Dismiss() => PopThen(m_InactiveCallback);
}
