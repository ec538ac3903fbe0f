namespace Engine;

/// <summary>States of which one is current at any time. It begins in the first.</summary>
public sealed class AnimatorLayer
{
    public string Name = "";

    /// <summary>What each animator begins with.</summary>
    public float Weight = 1f;
    public AnimatorState[] States = [];

    /// <summary>The first one that may be taken wins.</summary>
    public AnimatorTransition[] Transitions = [];

    internal int NumberOf(string state)
    {
        for (int i = 0; i < States.Length; i++)
        {
            if (States[i].Name == state)
            {
                return i;
            }
        }

        return -1;
    }

    internal int Require(string state) =>
        NumberOf(state) is var number and >= 0 ? number : throw new ContentException($"there is no state \"{state}\"");

    internal void Link(AnimatorMachine machine)
    {
        if (States.Length == 0)
        {
            throw new ContentException($"layer \"{Name}\" has no states");
        }

        foreach (var state in States)
        {
            state.SpeedNumber = state.SpeedParameter == null ? -1 : machine.Require(state.SpeedParameter);
        }

        foreach (var transition in Transitions)
        {
            transition.Link(machine, this);
        }
    }
}
