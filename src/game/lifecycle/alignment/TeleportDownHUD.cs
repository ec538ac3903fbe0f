/*
 * Shows the state of loading beside the level's name, its mission and the boost selectors. OnShow
 * writes what stays fixed, hides the bar and asks for ShowBarIfLoading after a short wait. OnFrame
 * keeps the bar's value and both loading texts current, even while the bar is hidden, so the
 * delayed check has a fresh value to judge by.
 */
namespace Zimbler.Lifecycle;

/// <summary>While the hero comes down the beam: how far the level has loaded, its mission, and a last chance to switch boosts on.</summary>
public sealed class TeleportDownHUD : UIPanel
{
    private const float PatienceSeconds = 0.5f;

    /// <summary>
    /// The bar measures these two jobs together. OnFrame has a text for each of them, so a job
    /// added here needs one there too.
    /// </summary>
    private static readonly int[] s_Jobs = [LevelJobIDs.DownloadLevel, LevelJobIDs.LoadLevel];

    [Authored] private SceneObject m_BoostHUD = null!;
    [Authored] private BoostSelectUI[] m_BoostSelectors = [];
    [Authored] private Label m_BoostDescription = null!;
    [Authored] private Label m_LevelName = null!;
    [Authored] private MissionBox m_Mission = null!;
    [Authored] private Slider _SliderBarDonwload = null!;
    [Authored] private Label _PorcetDonwloadText = null!;
    [Authored] private Label _ProgressionText = null!;

    /// <summary>
    /// A selector without a boost yields null, and null &gt; 0 is false, so it doesn't count.
    /// </summary>
    public void ShouldShow() => m_BoostHUD.SetActive(m_BoostSelectors.Any(selector => selector.Boost?.BoostQuantity > 0));

    public override void OnShow()
    {
        ShouldShow();
        m_BoostDescription.Text = Texts.Of(LocalisationEnum.StartLevel_Boosts);
        _SliderBarDonwload.SceneObject.SetActive(false);
        Invoke(nameof(ShowBarIfLoading), PatienceSeconds);
        m_LevelName.Text = GeneratedTrackManager.Instance.CurrentLevelMeta?.LocalisedName ?? "";
        m_Mission.Describe();
        // Fills the bar and its texts at once, so that nothing from an earlier showing is left.
        OnFrame();
    }

    /// <summary>
    /// Subscribed once at creation; in OnShow, each showing would add another handler.
    /// </summary>
    protected override void OnCreate() =>
        Array.ForEach(m_BoostSelectors, selector => selector.OnSwitched += boost => m_BoostDescription.Text = boost.BoostDescription);

    protected override void OnFrame()
    {
        GeneratedTrackManager track = GeneratedTrackManager.Instance;
        LoadingService? load = track != null ? track.LoadLevelService : null;
        // Without a loading service the level counts as complete, which also keeps the bar hidden.
        _SliderBarDonwload.Value = load?.CompletionJobByIds(s_Jobs) ?? 1f;
        // The cast cuts off the fraction: 0.999 reads 99%, and 100% appears only at the very end.
        // The quotes in the format keep the percent sign literal; bare, it would multiply by 100
        // again.
        _PorcetDonwloadText.SetNumber((int)(_SliderBarDonwload.Value * 100f), "0'%'");
        _ProgressionText.Text = Texts.Of(load?.Current?.ID switch
        {
            LevelJobIDs.DownloadLevel => LocalisationEnum.DownloadingLevel,
            LevelJobIDs.LoadLevel => LocalisationEnum.LoadingLevel,
            _ => LocalisationEnum.PreparingLevel,
        });
    }

    // Most levels are there at once, and a full bar would only ask what one still waits for.
    [Callable]
    private void ShowBarIfLoading() => _SliderBarDonwload.SceneObject.SetActive(_SliderBarDonwload.Value < 1f);
}
