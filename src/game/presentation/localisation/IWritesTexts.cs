namespace Zimbler.Presentation;

/// <summary>A component that keeps translated texts on the screen. It is asked to write them anew when the player changes the language.</summary>
public interface IWritesTexts
{
    void WriteTexts();
}
