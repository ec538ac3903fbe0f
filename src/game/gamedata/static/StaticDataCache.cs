namespace Zimbler.Data;

/// <summary>The payload of one static-data collection.</summary>
public abstract class StaticDataCache : IInitializable, IValidatable
{
    public const string NoData = "holds no data.";

    /// <summary>Whether the main array holds anything. A copy without content never replaces one with it.</summary>
    public abstract bool HasContent { get; }

    /// <summary>Why a copy that was received cannot be used; nothing if it can. The game lives with most mistakes in data.</summary>
    public virtual string? Fault => HasContent ? null : NoData;

    public virtual void Initialize()
    {
    }

    public void Validate(ValidationResultBuilder result)
    {
        if (result.Valid)
        {
            CheckContent(result);
        }
    }

    protected virtual void CheckContent(ValidationResultBuilder result)
    {
    }
}
