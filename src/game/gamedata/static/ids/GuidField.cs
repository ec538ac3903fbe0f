namespace Zimbler.Data;

/// <summary>How static data refers to content: by a guid that is looked up in a table at every read.</summary>
public abstract class GuidField(string? guid) : IValidatable
{
    [Authored, NotNull] private string? m_Guid = guid;

    public string? Guid => m_Guid;

    /// <summary>False for an optional reference that was left empty.</summary>
    public bool IsSet => !string.IsNullOrEmpty(m_Guid);

    protected abstract bool Exists { get; }

    /// <summary>What the field's message calls its table.</summary>
    protected abstract string TableName { get; }

    public void Validate(ValidationResultBuilder result)
    {
        if (result.Valid && !Exists)
        {
            result.LogError($"[{GetType().Name}] Object with guid {m_Guid} could not be found in {TableName}.");
        }
    }

    public override string ToString() => m_Guid ?? "";
}
