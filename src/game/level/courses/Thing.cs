using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zimbler.Level;

/// <summary>An object of a course while it is being read: where it stands, and the descriptions that are laid over it in turn.</summary>
/// <param name="origin">What its place is measured from.</param>
internal class Thing(string name, Token? token = null, Thing? origin = null)
{
    private Quaternion m_Rotation = Quaternion.Identity;
    private Vector3 m_Scale = Vector3.One;

    public string Name { get; } = name;

    public Token? Token { get; } = token;

    public Thing? Origin { get; } = origin;

    public Vector3 Offset { get; set; }

    /// <summary>Its place across the track, where that is written out and does not follow the origin's.</summary>
    public float? Across { get; set; }

    public Vector3 Place
    {
        get
        {
            Vector3 from = Origin?.Place ?? Vector3.Zero;
            return from.WithX(Across ?? from.X) + Offset;
        }
    }

    /// <summary>Turns and scales its model; the origin's rotation and scale don't count.</summary>
    public Matrix4x4 Pose => Matrix4x4.CreateScale(m_Scale) * Matrix4x4.CreateFromQuaternion(m_Rotation) * Matrix4x4.CreateTranslation(Place);

    /// <summary>None for what stands outside the rows.</summary>
    public virtual CourseRow? Row => Origin?.Row;

    /// <summary>None for a root of the scene.</summary>
    public Thing? Parent { get; set; }

    /// <summary>Where a description has asked it to hang, and the word that did.</summary>
    public (string Name, Token? Token)? Under { get; private set; }

    public DetailDescriptorBase? Record { get; init; }

    public string? Template { get; private set; }

    public List<JsonObject> Changes { get; } = [];

    /// <summary>Takes the description over. Its "position" moves the thing from where it stands.</summary>
    public void Change(JsonObject description, Token? by)
    {
        Offset += Read<Vector3>(description["position"]) ?? Vector3.Zero;
        m_Rotation = Read<Quaternion>(description["rotation"]) ?? m_Rotation;
        m_Scale = Read<Vector3>(description["scale"]) ?? m_Scale;
        Template = (string?)description["template"] ?? Template;
        Under = (string?)description["under"] is { } under ? (under, by) : Under;
        description.Remove("position");
        description.Remove("under");
        if (by != null)
        {
            description["source"] = by.Source;
        }

        Changes.Add(description);
    }

    public void AddComponent(string type, JsonObject? fields = null) =>
        Change(new() { ["components"] = new JsonObject { [type] = fields ?? [] } }, Token);

    /// <summary>The components that the course gives it, without those of its template.</summary>
    public IEnumerable<Type> ComponentTypes() => Changes
        .SelectMany(change => change["components"] as JsonObject ?? [])
        .Select(component => ContentTypes.Find(component.Key, typeof(Component)))
        .OfType<Type>();

    private static T? Read<T>(JsonNode? value)
        where T : struct => value == null ? null : Content.Read<T>(JsonSerializer.SerializeToElement(value));
}
