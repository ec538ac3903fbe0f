namespace Engine;

/// <summary>A point between steps. It holds the unit that comes there, or leads on to another point, or is an end.</summary>
internal sealed class Junction
{
    public ControlUnit? Unit { get; set; }

    public Junction? Next { get; set; }

    /// <summary>The unit that a flow comes to from here.</summary>
    public ControlUnit? Target
    {
        get
        {
            Junction? at = this;
            while (at is { Unit: null })
            {
                at = at.Next;
            }

            return at?.Unit;
        }
    }

    /// <summary>False, and no link, if a flow would go round from here without meeting a unit.</summary>
    public bool LeadTo(Junction? next)
    {
        for (Junction? at = next; at is { Unit: null }; at = at.Next)
        {
            if (at == this)
            {
                return false;
            }
        }

        Next = next;
        return true;
    }
}
