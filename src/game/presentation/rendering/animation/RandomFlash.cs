/*
 * Runs one countdown from a random wait to below zero; the target is shown while it is negative,
 * for about the duration.
 */
namespace Zimbler.Presentation;

/// <summary>Shows an object for a moment, after a random wait each time.</summary>
public sealed class RandomFlash : Component
{
    [Authored] private float minTime = 1;
    [Authored] private float maxTime = 3;
    [Authored] private float duration = 0.1f;
    [Authored] private SceneObject? target;

    private float countdown;

    protected override void OnEnable() => countdown = Chance.Range(minTime, maxTime);

    protected override void OnFrame()
    {
        countdown -= Time.DeltaTime;
        target?.SetActive(countdown < 0);
        if (countdown < -duration)
        {
            // The target stays on until the next frame tests this new countdown.
            countdown = Chance.Range(minTime, maxTime);
        }
    }
}
