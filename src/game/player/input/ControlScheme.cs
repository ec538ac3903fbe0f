namespace Zimbler.Player;

/// <summary>One way of turning touches or tilt into the hero's sideways position.</summary>
public abstract class ControlScheme(PlayerController controller)
{
    protected readonly PlayerController m_Controller = controller;

    /// <summary>Forgets the touch in progress and any smoothing.</summary>
    public abstract void Reset();

    /// <summary>Answers the sideways position after one step of the hero.</summary>
    public abstract float Update(float current, bool invert);

    public virtual void OnDown(ITouch touch)
    {
    }

    public virtual void OnClick(ITouch touch)
    {
    }

    public virtual void OnDragged(ITouch touch)
    {
    }

    public virtual void OnDragEnded(ITouch touch)
    {
    }

    protected static float LimitLean(float lean, bool invert) => Maths.Clamp(invert ? -lean : lean, -0.75f, 0.75f);

    /// <summary>Smooths a lean and answers how far it carries the hero in this step.</summary>
    protected float Lean(ref float filtered, float lean, float filteringFactor, float sensitivity)
    {
        filtered = (1f - filteringFactor) * (filteringFactor * lean + filtered);
        return filtered * sensitivity * m_Controller.PlayerDeltaTime;
    }
}
