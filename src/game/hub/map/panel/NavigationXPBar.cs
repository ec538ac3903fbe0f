/*
 * Plays an experience award on a bar, with a level number and a repeating sound. StartAwardRoutine
 * finishes at once when there is nothing to add or the level is already the highest; otherwise it
 * starts Award, which moves the bar frame by frame while Tick repeats the sound. Both ways finish
 * in End, as does disabling the component, so a waiting callback is still handed on.
 */
namespace Zimbler.Hub;

/// <summary>The ship's experience on the map's panel: it fills at a steady rate, and starts from empty at each new level.</summary>
public sealed class NavigationXPBar : Component
{
    /// <summary>Seconds for the whole award.</summary>
    [Authored] private float m_BarIncreaseTime;
    [Authored] private float m_PostFillWait;
    [Authored] private float m_TimeBetweenFillSounds;
    [Authored] private Label m_XPEarnedText = null!;
    [Authored] private Slider m_Bar = null!;
    [Authored] private Label m_LevelNumberText = null!;
    [Authored] private UIAudioSource m_XPFillAudioSource = null!;

    private Action? m_Callback;

    private static XPData Table => GenericDataManager.Instance.XPData;

    /// <summary>Takes the place of an award that is still running, and of its callback.</summary>
    public void StartAwardRoutine(int startAmount, int amountToAdd, int startLevel, Action? callback)
    {
        StopAllRoutines();
        m_Callback = callback;
        m_XPEarnedText.Text = $"{amountToAdd}XP";
        if (amountToAdd <= 0)
        {
            End();
        }
        else if (startLevel >= Table.MaxLevel)
        {
            ShowLevel(startLevel);
            m_Bar.Value = 1f;
            End();
        }
        else
        {
            StartRoutine(Award(startAmount, amountToAdd, startLevel));
        }
    }

    protected override void OnDisable() => End();

    private IEnumerator<Wait> Award(int startAmount, int amountToAdd, int level)
    {
        int required = ShowLevel(level);
        // A start at or above the requirement counts as zero, which keeps the first step from
        // being negative.
        float current = startAmount < required ? startAmount : 0;
        float speed = amountToAdd / MathF.Max(m_BarIncreaseTime, 0.001f);
        Routine? ticking = StartRoutine(Tick());
        for (float left = amountToAdd; left > 0f;)
        {
            bool atTop = level >= Table.MaxLevel;
            // A step stops at the level's edge so that the rest carries over. With 80 of 100, 50
            // to add and 2 seconds, the speed is 25 a second: 20 fills this level and 30 goes to
            // the next. The top level has no edge, so the rest runs out under a full bar.
            float step = MathF.Min(speed * Time.DeltaTime, atTop ? left : MathF.Min(left, required - current));
            (current, left) = (current + step, left - step);
            if (!atTop && current >= required - 0.001f)
            {
                (current, required) = (0f, ShowLevel(++level));
            }

            m_Bar.Value = level < Table.MaxLevel ? current / required : 1f;
            yield return Wait.NextFrame;
        }

        // Tick loops without end and would sound on through the wait.
        StopRoutine(ticking);
        yield return Wait.Seconds(m_PostFillWait);
        End();
    }

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            m_XPFillAudioSource.Play();
            yield return Wait.Seconds(m_TimeBetweenFillSounds);
        }
    }

    /// <summary>Answers the experience that leads to the next.</summary>
    private int ShowLevel(int level)
    {
        m_LevelNumberText.Text = Texts.Of(LocalisationEnum.OutfitLevel, $"{level}");
        return Table.ShipXPRequired(level + 1);
    }

    private void End() => OneShot.Run(ref m_Callback);
}
