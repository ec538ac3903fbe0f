using System.Globalization;

namespace Zimbler.Lifecycle;

/// <summary>How many of a level's things were found, as a bar that fills piece by piece.</summary>
public sealed class LevelSummaryBar : Component
{
    [Authored] private Animator m_EntranceAnim = null!;
    [Authored] private CanvasImage m_BarImage = null!;

    /// <summary>Shows when the level has none of them.</summary>
    [Authored] private SceneObject m_InactiveBar = null!;
    [Authored] private UIAudioSource m_ResultAppearAudio = null!;
    [Authored] private UIAudioSource m_CollectionAudio = null!;
    [Authored] private Label m_CollectionText = null!;

    /// <summary>Copied for each piece that is counted.</summary>
    [Authored] private SceneObject? m_CollectionTemplate;
    [Authored] private float m_WaitBetweenCounting;
    [Authored] private TweenBase[] m_CompleteTweens = [];

    private string m_CollectionString = "{0}";

    public int StartValue { private get; set; }

    public int TotalInLevel { private get; set; }

    public int TotalCollected { private get; set; }

    /// <summary>A text in which {0} is the number.</summary>
    public string CollectionString
    {
        set
        {
            m_CollectionString = value;
            Write(StartValue);
        }
    }

    public void HideBar() => SceneObject.SetActive(false);

    /// <summary>Start it on another object: this one may be hidden.</summary>
    public IEnumerator<Wait> ShowBar()
    {
        SceneObject.SetActive(true);
        m_ResultAppearAudio.Play();
        bool levelHasNone = TotalInLevel <= 0;
        m_InactiveBar.SetActive(levelHasNone);
        Show(levelHasNone ? TotalCollected : StartValue);
        yield return Wait.Seconds(m_EntranceAnim.GetState().Length);
        if (levelHasNone)
        {
            yield break;
        }

        for (int shown = StartValue + 1; shown <= TotalCollected; shown++)
        {
            m_CollectionTemplate?.Copy(Transform);
            yield return m_WaitBetweenCounting > 0f ? Wait.Seconds(m_WaitBetweenCounting) : Wait.NextFrame;
            m_CollectionAudio.Play();
            Show(shown);
        }

        if (TotalCollected == TotalInLevel)
        {
            Array.ForEach(m_CompleteTweens, tween => tween.Play());
        }
    }

    private void Show(int count)
    {
        m_BarImage.Fill = TotalInLevel > 0 ? (float)count / TotalInLevel : 1f;
        Write(count);
    }

    private void Write(int count) => m_CollectionText.Text = string.Format(CultureInfo.InvariantCulture, m_CollectionString, count);
}
