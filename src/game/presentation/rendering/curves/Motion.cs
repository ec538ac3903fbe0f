namespace Zimbler.Presentation;

/// <summary>Maps normalised time to normalised distance, both from 0 to 1. The base moves evenly. Nothing in the game uses it.</summary>
public class Motion
{
    public virtual float Get(float t) => Maths.Clamp01(t);

    public virtual float GetVelocity(float t) => 1;
}
