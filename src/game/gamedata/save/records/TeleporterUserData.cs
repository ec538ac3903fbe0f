namespace Zimbler.Data;

/// <summary>The name of the state that one teleporter of the engineering room is in.</summary>
[Version(0, 0, 1)]
public sealed class TeleporterUserData : ProgressRecord
{
    [Saved, Version(0, 0, 1)] private string m_State = "";

    public string State
    {
        get => m_State;
        set => Set(ref m_State, value);
    }
}
