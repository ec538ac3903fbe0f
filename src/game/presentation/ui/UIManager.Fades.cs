namespace Zimbler.Presentation;

// Fades run in real time. A new fade ends the running one, whose callback is then never called.
public sealed partial class UIManager
{
    [Authored]
    private CanvasImage? m_FadeImage;

    private Routine? m_FadeRoutine;
    private bool? m_RaycastTargetBeforeFade;

    public delegate void FadeCallback();

    /// <summary>While a fade runs, and while it has left the screen covered.</summary>
    public bool IsFading => m_FadeImage != null && m_FadeImage.SceneObject.ActiveSelf;

    public Colour FadeColour
    {
        get => m_FadeImage != null ? m_FadeImage.Colour.WithAlpha(1f) : Colour.White;
        set
        {
            if (m_FadeImage != null)
            {
                m_FadeImage.Colour = value.WithAlpha(m_FadeImage.Alpha);
            }
        }
    }

    /// <summary>Covers the screen with the fade colour. With a duration of 0 the callback runs inside this call.</summary>
    public void FadeIn(float duration, FadeCallback? callback = null) => Fade(cover: true, duration, null, callback);

    public void FadeIn(float duration, bool fadeScreenIsRaycastTarget, FadeCallback? callback) =>
        Fade(cover: true, duration, fadeScreenIsRaycastTarget, callback);

    /// <summary>Reveals the game again, starting from a covered screen.</summary>
    public void FadeOut(float duration, FadeCallback? callback = null) => Fade(cover: false, duration, null, callback);

    public void FadeOut(float duration, bool fadeScreenIsRaycastTarget, FadeCallback? callback) =>
        Fade(cover: false, duration, fadeScreenIsRaycastTarget, callback);

    private void Fade(bool cover, float duration, bool? isRaycastTarget, FadeCallback? callback)
    {
        if (m_FadeImage == null)
        {
            callback?.Invoke();
            return;
        }

        if (m_FadeRoutine != null)
        {
            StopRoutine(m_FadeRoutine);
            ForgetFade(m_FadeImage);
        }

        if (isRaycastTarget.HasValue)
        {
            m_RaycastTargetBeforeFade = m_FadeImage.RaycastTarget;
            m_FadeImage.RaycastTarget = isRaycastTarget.Value;
        }

        m_FadeImage.SceneObject.SetActive(true);
        if (duration > 0f)
        {
            m_FadeRoutine = StartRoutine(RunFade(m_FadeImage, cover, duration, callback));
        }
        else
        {
            FinishFade(m_FadeImage, cover, callback);
        }
    }

    private IEnumerator<Wait> RunFade(CanvasImage image, bool cover, float duration, FadeCallback? callback)
    {
        float elapsed = 0f;
        while (elapsed < duration)
        {
            image.Alpha = cover ? elapsed / duration : 1f - (elapsed / duration);
            elapsed += Time.UnscaledDeltaTime;
            yield return Wait.NextFrame;
        }

        FinishFade(image, cover, callback);
    }

    private void FinishFade(CanvasImage image, bool cover, FadeCallback? callback)
    {
        image.Alpha = cover ? 1f : 0f;
        image.SceneObject.SetActive(cover);
        ForgetFade(image);
        callback?.Invoke();
    }

    // Also for a fade that is cut short: otherwise every later fade would let presses through.
    private void ForgetFade(CanvasImage image)
    {
        image.RaycastTarget = m_RaycastTargetBeforeFade ?? image.RaycastTarget;
        m_RaycastTargetBeforeFade = null;
        m_FadeRoutine = null;
    }
}
