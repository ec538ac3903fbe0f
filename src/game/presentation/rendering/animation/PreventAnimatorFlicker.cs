namespace Zimbler.Presentation;

/// <summary>Poses its object as soon as it is switched on, so that no frame shows it at rest.</summary>
public sealed class PreventAnimatorFlicker : Component
{
    protected override void OnEnable() => GetComponent<Animator>()?.Evaluate();
}
