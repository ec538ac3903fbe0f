using System.Text.Json;

namespace Zimbler.Level;

/// <summary>Loads a ".course" as a scene of roots, rows and placeholders. content/levels/README.md describes the form.</summary>
[ContentFile(Extension)]
public sealed class CourseFormat : SceneFormat
{
    public const string Extension = ".course";
    public const string Folder = "levels/";

    public override JsonElement Translate(string file)
    {
        Course course = CourseReader.Read(file);
        CourseRules.Check(course);
        Scatter.Decorate(course);
        return CourseWriter.Write(course);
    }
}
