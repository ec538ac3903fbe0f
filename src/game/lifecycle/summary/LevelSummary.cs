namespace Zimbler.Lifecycle;

/// <summary>A summary made of bars, one of which floats over the hero's head. The game shows the <see cref="LevelSummaryPanel"/> instead.</summary>
public sealed class LevelSummary : UIPanel
{
    [Authored] private OutfitLevelupBar m_OutfitBar = null!;
    [Authored] private UIScoreMilestone[] m_Milestones = [];
    [Authored] private bool m_TrackPlayer;
    [Authored] private float m_TrackingSpeed = 5f;
    [Authored] private float m_UIYOffset = 100f;

    /// <summary>Units of the canvas for one of the world.</summary>
    [Authored] private float m_UIMovementScale = 1f;

    protected override void OnFrame()
    {
        if (!m_TrackPlayer || PlayerController.Instance is not { AnimationRoot: { } root } hero)
        {
            return;
        }

        Transform bar = m_OutfitBar.Transform;
        var target = new Vector3(hero.ModelPosition.Position.X * m_UIMovementScale, (root.LocalPosition.Y * m_UIMovementScale) + m_UIYOffset, 0f);
        Vector3 velocity = target - bar.LocalPosition;
        float smoothTime = Time.DeltaTime * ((m_TrackingSpeed * 10f) - MathF.Abs(target.X));
        bar.LocalPosition = Maths.SmoothDamp(bar.LocalPosition, target, ref velocity, smoothTime, Time.DeltaTime);
    }
}
