namespace Engine;

/// <summary>Something drawn in the rectangle of an interface element. Disabling it hides it.</summary>
public abstract class Graphic : Component
{
    public Colour Colour = Colour.White;

    /// <summary>Whether its rectangle catches presses, which it then does even while it is transparent.</summary>
    public bool RaycastTarget;

    public float Alpha
    {
        get => Colour.A;
        set => Colour = new Colour(Colour.R, Colour.G, Colour.B, value);
    }
}
