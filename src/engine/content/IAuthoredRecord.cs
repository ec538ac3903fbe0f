namespace Engine;

/// <summary>A plain record in content that wants to know when its fields are filled.</summary>
public interface IAuthoredRecord
{
    void OnLoaded();
}
