namespace Engine;

/// <summary>What a parameter of a state machine holds.</summary>
public enum AnimatorParameterType
{
    /// <summary>Stays set until a transition uses it.</summary>
    Trigger,
    Bool,
    Int,
    Float,
}
