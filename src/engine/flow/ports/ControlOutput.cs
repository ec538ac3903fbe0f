namespace Engine;

public sealed class ControlOutput(string key, ControlOutput.Role role = ControlOutput.Role.Main) : Port(key)
{
    public enum Role
    {
        /// <summary>Leads to the next step.</summary>
        Main,

        /// <summary>Fires in place of another. Its steps, if it has any, lead on to the next step.</summary>
        Alternative,

        /// <summary>Fires as well as the main one, and ends with its own steps.</summary>
        Beside,
    }

    public Role Kind => role;

    public bool IsConnected => Junction.Target != null;

    internal Junction Junction { get; } = new();
}
