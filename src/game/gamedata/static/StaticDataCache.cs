namespace Zimbler.Data;

/// <summary>The payload of one static-data collection.</summary>
public abstract class StaticDataCache : IInitializable, IValidatable
{
    /// <summary>Whether the main array holds anything. A copy without content never replaces one with it.</summary>
    public abstract bool HasContent { get; }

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
