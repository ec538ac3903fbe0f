namespace Zimbler.Data;

/// <summary>A rule that an authored field must keep. <see cref="DataValidator"/> applies it; the running game does so only to a galaxy that it received.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class ValidationAttribute : Attribute
{
    /// <summary>What is wrong with the field's value, one message for each fault.</summary>
    public abstract IEnumerable<string> Check(object? value);
}
