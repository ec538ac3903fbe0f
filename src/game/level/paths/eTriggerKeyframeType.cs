namespace Zimbler.Level;

public enum eTriggerKeyframeType
{
    /// <summary>Wait until the hero comes near.</summary>
    Distance,
    UNUSED,

    /// <summary>Wait for a trigger.</summary>
    Trigger,
    FireTrigger,
    Camera,
}
