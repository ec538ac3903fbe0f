namespace Zimbler.Presentation;

/// <summary>Switches an object off and on a few times, waits, and does it again.</summary>
public sealed class GenericFlicker : Component
{
    [Authored] private float _flickerDelayTime;
    [Authored] private float _flickerToggleTime;

    /// <summary>An even number leaves the target as it was.</summary>
    [Authored] private int _flickerToggleCount;
    [Authored] private SceneObject? _target;

    private float _timer;
    private int _flickerCounter;
    private STATE _state;

    private enum STATE
    {
        DELAY,
        FLICKER,
    }

    protected override void OnFrame()
    {
        _timer += Time.DeltaTime;
        if (_state == STATE.DELAY && _timer >= _flickerDelayTime)
        {
            (_state, _timer, _flickerCounter) = (STATE.FLICKER, _flickerToggleTime, 0);
        }
        else if (_state == STATE.FLICKER && _timer > _flickerToggleTime)
        {
            _target?.SetActive(!_target.ActiveInHierarchy);
            _timer = 0;
            _state = ++_flickerCounter < _flickerToggleCount ? STATE.FLICKER : STATE.DELAY;
        }
    }
}
