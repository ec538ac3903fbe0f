namespace Zimbler.Data;

/// <summary>Data that has something to work out once it is read. Doing it again must give the same result.</summary>
public interface IInitializable
{
    void Initialize();
}
