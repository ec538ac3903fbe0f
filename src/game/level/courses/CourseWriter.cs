/*
 * Nests the flat list of things by their parents, starting with those that have none.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zimbler.Level;

/// <summary>Puts the things of a course into the form of a scene file.</summary>
internal static class CourseWriter
{
    /// <summary>
    /// The changes move into the new arrays, and a JsonNode can have only one parent, so a course
    /// can't be written twice.
    /// </summary>
    public static JsonElement Write(Course course)
    {
        ILookup<Thing?, Thing> children = course.Things.ToLookup(thing => thing.Parent);
        return JsonSerializer.SerializeToElement(new JsonObject { ["objects"] = Below(null) });

        // Places count from the start of the course, so the parent's is taken off: 21 under a row
        // at 20 becomes 1.
        JsonArray Below(Thing? parent) => [.. children[parent].Select(thing => new JsonObject
        {
            ["name"] = thing.Name,
            ["changes"] = new JsonArray([.. thing.Changes]),
            ["position"] = Numbers(thing.Place - (parent?.Place ?? Vector3.Zero)),
            ["children"] = Below(thing),
        })];
    }

    public static JsonArray Numbers(Vector3 vector) => new(vector.X, vector.Y, vector.Z);
}
