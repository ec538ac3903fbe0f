namespace Zimbler.Online;

/// <summary>The two callbacks of the advert that is on screen, of which exactly one runs, once.</summary>
public sealed class AdCallbacks
{
    private Action? m_Success;
    private Action? m_Failure;

    public bool Pending { get; private set; }

    /// <summary>While another advert is pending, the new request fails at once.</summary>
    public bool TryBegin(Action? success, Action? failure)
    {
        if (Pending)
        {
            failure?.Invoke();
            return false;
        }

        (m_Success, m_Failure, Pending) = (success, failure, true);
        return true;
    }

    public void Finish(bool rewarded)
    {
        // Cleared first: the callback may ask for the next advert.
        Action? callback = rewarded ? m_Success : m_Failure;
        (m_Success, m_Failure, Pending) = (null, null, false);
        callback?.Invoke();
    }
}
