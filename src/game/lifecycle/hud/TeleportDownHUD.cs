namespace Zimbler.Lifecycle;

/// <summary>Shows how far the level has loaded while the hero comes down the beam.</summary>
public sealed class TeleportDownHUD : UIPanel
{
    private static readonly int[] s_Jobs = [LevelJobIDs.DownloadLevel, LevelJobIDs.LoadLevel];

    [Authored] private Slider _SliderBarDonwload = null!;
    [Authored] private Label _PorcetDonwloadText = null!;

    public override void OnShow() => OnFrame();

    protected override void OnFrame()
    {
        GeneratedTrackManager track = GeneratedTrackManager.Instance;
        _SliderBarDonwload.Value = track != null && track.LoadLevelService is { } load ? load.CompletionJobByIds(s_Jobs) : 1f;
        _PorcetDonwloadText.SetNumber((int)(_SliderBarDonwload.Value * 100f), "0'%'");
    }
}
