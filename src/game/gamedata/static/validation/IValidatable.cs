namespace Zimbler.Data;

/// <summary>Authored data that can report the problems no field rule can see.</summary>
public interface IValidatable
{
    void Validate(ValidationResultBuilder result);
}
