namespace Zimbler.Online;

/// <summary>What the backend answered: errors, or those of the parts that belong to the request.</summary>
public sealed class BackendReply
{
    /// <summary>The errors as JSON text.</summary>
    public string? Errors { get; init; }

    public bool HasErrors => Errors != null;

    public ScriptData? ScriptData { get; init; }

    public ScriptData? Property { get; init; }

    public ScriptData? PropertySet { get; init; }

    /// <summary>The player whom a sign-in request signed in.</summary>
    public string? UserId { get; init; }

    public static BackendReply Success(ScriptData? scriptData = null) => new() { ScriptData = scriptData };

    public static BackendReply Failure(string reason) => new() { Errors = new ScriptData().Add("error", reason).JSON };
}
