namespace Engine;

/// <summary>The text of a bundle's file, for those who ask for it as they would for any asset.</summary>
public sealed class TextAsset(string text) : EngineObject
{
    public string Text => text;
}
