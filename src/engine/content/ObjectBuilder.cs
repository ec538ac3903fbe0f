/*
 * Apply lays a JSON description over an object entry by entry, and calls itself for templates,
 * children, overrides and lists of changes. Component fields are not set on the way but queued
 * together with the scope of the file they stand in, because they may refer to objects that are
 * built later. FillFields then hands down layers, fills the queue and works out the changes for
 * tall windows, in that order. BuildScene does all of this itself, while after BuildTemplate the
 * caller still has to call FillFields.
 */
using System.Text.Json;

namespace Engine;

/// <summary>Turns a scene or template file into objects: first all objects and components, then their fields, which may name any of them.</summary>
internal sealed partial class ObjectBuilder(string file)
{
    /// <summary>
    /// Also a marker: an object that still has this name when a template is applied takes the name
    /// of the template's file.
    /// </summary>
    private const string Unnamed = "Object";

    /// <summary>
    /// The order counts: the name comes second so that it replaces one set by the template.
    /// </summary>
    private static readonly string[] s_AppliedFirst = ["template", "name"];

    /// <summary>
    /// One component may have several entries. They are filled in the order of adding, so what the
    /// user of a template writes comes after the template's own fields and wins.
    /// </summary>
    private readonly List<(Component Component, JsonElement Fields, ReferenceScope Scope)> m_Unfilled = [];
    /// <summary>
    /// Fields for an abstract class on objects that had no matching component yet. Attach looks
    /// through them.
    /// </summary>
    private readonly List<(SceneObject Target, Type Type, JsonElement Fields, ReferenceScope Scope)> m_ForSubclasses = [];
    private readonly Dictionary<SceneObject, int> m_BranchLayers = [];
    private readonly HashSet<SceneObject> m_WithOwnLayer = [];
    /// <summary>
    /// Begins with the file being built, so that a template that leads back to it is noticed too.
    /// </summary>
    private readonly Stack<string> m_OpenTemplates = new([file]);

    public SceneObject[] BuildScene()
    {
        var scope = new ReferenceScope(file);
        SceneFormat? format = ContentTypes.SceneFormats.GetValueOrDefault(Path.GetExtension(file));
        // An extension with a format of its own is translated, any other file is read as it is.
        // Without a document the scene is an empty array.
        if ((format != null ? format.Translate(file) : Content.Cache.Document(file)) is { } json)
        {
            ValueReader.Guard(problem => Content.Report(file, problem), "", () =>
            {
                foreach (JsonProperty entry in json.EnumerateObject())
                {
                    JsonElement objects = entry.Name == "objects" ? entry.Value : throw new ContentException($"a scene has no '{entry.Name}'");
                    // A root joins the scope only once it is built, which is early enough because
                    // the queued fields are read in FillFields.
                    scope.Roots.AddRange(objects.EnumerateArray().Select(root => BuildObject(root, null, scope).Transform));
                }
            });
        }

        FillFields();
        return [.. scope.Roots.Select(root => root.SceneObject)];
    }

    public SceneObject BuildTemplate(JsonElement json)
    {
        SceneObject root = SceneObject.Build(Unnamed, null);
        ApplyFile(root, file, json);
        return root;
    }

    /// <summary>
    /// To be called once, when all objects stand: the lists are not emptied, so a second call would
    /// fill every field again. Tall changes come after the wide fields because they are compared
    /// with them.
    /// </summary>
    public void FillFields()
    {
        foreach ((SceneObject branch, int layer) in m_BranchLayers)
        {
            HandDown(branch, layer);
        }

        Fill(m_Unfilled);
        NoteTallChanges();
    }

    private static void Fill(IEnumerable<(Component, JsonElement, ReferenceScope)> unfilled)
    {
        // Each entry has a guard and a reader of its own, with the scope it was written in, so
        // that its references and problems belong to the right file.
        foreach ((Component component, JsonElement fields, ReferenceScope scope) in unfilled)
        {
            void Report(string problem) => scope.Report(component.SceneObject, problem);
            string name = component.GetType().Name;
            ValueReader.Guard(Report, name, () => new ValueReader(Report, scope, component.Transform).Fill(component, fields, name));
        }
    }

    /// <summary>
    /// A number is taken as it is, without a check that such a layer exists. Anything else must be
    /// a layer's name.
    /// </summary>
    private static int ReadLayer(JsonElement json) => json.ValueKind == JsonValueKind.Number ? json.GetInt32() : PlainValues.ReadLayer(json);

    private void HandDown(SceneObject target, int layer)
    {
        // An object's own layer holds for itself alone. With branch layer 5 on A, layer 3 on its
        // child B and nothing on B's child C, they end up with 5, 3 and 5.
        target.Layer = m_WithOwnLayer.Contains(target) ? target.Layer : layer;
        for (int i = 0; i < target.Transform.ChildCount; i++)
        {
            SceneObject child = target.Transform.GetChild(i).SceneObject;
            // A child with a branch layer gets its own turn in FillFields. Stopping here makes the
            // order of the dictionary irrelevant.
            if (!m_BranchLayers.ContainsKey(child))
            {
                HandDown(child, layer);
            }
        }
    }

    private SceneObject BuildObject(JsonElement json, Transform? parent, ReferenceScope scope)
    {
        SceneObject built = SceneObject.Build(Unnamed, parent);
        Apply(built, json, scope);
        return built;
    }

    private void ApplyFile(SceneObject root, string templateFile, JsonElement json)
    {
        // Of files that start from each other, the outermost gives the name.
        root.Name = root.Name == Unnamed ? Path.GetFileNameWithoutExtension(templateFile) : root.Name;
        // The template has its own scope with this object as the only root, so its labels and
        // paths from the root stay within it, however deep in a scene the object stands.
        Apply(root, json, new ReferenceScope(templateFile) { Roots = { root.Transform } });
    }

    /// <summary>Lays a description over an object: a fresh one, or one that a template has already filled.</summary>
    private void Apply(SceneObject target, JsonElement json, ReferenceScope scope)
    {
        try
        {
            // The copy of the record shares the labels and roots of the first, so a label set
            // under one source is found from the whole file.
            scope = json.TryGetProperty("source", out JsonElement source) ? scope with { Source = source.GetString() } : scope;

            // All else changes what the template brings, and is reported under the object's name.
            foreach (string first in s_AppliedFirst)
            {
                if (json.TryGetProperty(first, out JsonElement value))
                {
                    TryEntry(target, first, value, scope);
                }
            }

            // The rest is applied in the order of the file, so an entry can build only on those
            // above it and on the template.
            foreach (JsonProperty entry in json.EnumerateObject())
            {
                string key = entry.Name;
                if (!s_AppliedFirst.Contains(key))
                {
                    TryEntry(target, key, entry.Value, scope);
                }
            }
        }
        catch (Exception exception)
        {
            // Entries catch their own exceptions in TryEntry. What arrives here concerns the whole
            // description, for example one that is no JSON object.
            Tell(exception, target, "", scope);
        }
    }

    private static void Tell(Exception exception, SceneObject target, string key, ReferenceScope scope) =>
        ValueReader.Tell(exception, problem => scope.Report(target, problem), key);

    /// <summary>
    /// Catching per entry lets the others still be applied when one is wrong.
    /// </summary>
    private void TryEntry(SceneObject target, string key, JsonElement value, ReferenceScope scope)
    {
        try
        {
            ApplyEntry(target, key, value, scope);
        }
        catch (Exception exception)
        {
            Tell(exception, target, key, scope);
        }
    }

    private void ApplyEntry(SceneObject target, string key, JsonElement value, ReferenceScope scope)
    {
        // The first case that matches wins, so the two for a tall window must stay above the plain
        // ones. Components, overrides and parameters have no tall case and go the usual way, where
        // m_InTall is asked again.
        switch (key)
        {
            case "active" when m_InTall: m_TallActive.Add((target, value.GetBoolean())); break;
            case "template" or "name" or "tag" or "layer" or "branchLayer" or "position" or "rotation" or "scale" or "children" or "tall" when m_InTall:
                throw new ContentException("a tall window can only change components and what is active");
            case "tall": ApplyTall(target, value, scope); break;
            case "parameters": DeclareParameters(target, value); break;
            case "template": ApplyTemplate(target, value.GetString() + Content.TemplateExtension); break;
            case "name": target.Name = value.GetString()!; break;
            case "tag": target.Tag = value.GetString()!; break;
            case "layer":
                target.Layer = ReadLayer(value);
                // Remembered so that a branch layer from above does not replace it.
                m_WithOwnLayer.Add(target);
                break;
            case "branchLayer": m_BranchLayers[target] = ReadLayer(value); break;
            case "active": target.ActiveSelf = value.GetBoolean(); break;
            case "position": target.Transform.LocalPosition = Content.Read<Vector3>(value); break;
            case "rotation": target.Transform.LocalRotation = Content.Read<Quaternion>(value); break;
            case "scale": target.Transform.LocalScale = Content.Read<Vector3>(value); break;
            case "components": ApplyComponents(target, value, scope); break;
            case "overrides": ApplyOverrides(target, value, scope); break;
            case "label": scope.Label(target.Transform, value.GetString()!); break;
            // Apply has already read it. Without this case it would be taken for a parameter and
            // reported as unknown.
            case "source": break;
            case "changes":
                // Several descriptions for the same object, laid over it one after another, each
                // of which can name its own source.
                foreach (JsonElement change in value.EnumerateArray())
                {
                    Apply(target, change, scope);
                }

                break;
            case "children":
                // New children are added to those that the template brought. Changing those is the
                // work of "overrides".
                foreach (JsonElement child in value.EnumerateArray())
                {
                    BuildObject(child, target.Transform, scope);
                }

                break;
            default: ApplyParameter(target, key, value, scope); break;
        }
    }

    private void ApplyTemplate(SceneObject target, string templateFile)
    {
        // Only templates that are being applied at this moment are on the stack. Two siblings may
        // use the same one, but A holding B holding A is refused.
        if (m_OpenTemplates.Contains(templateFile))
        {
            throw new ContentException($"'{templateFile}' contains itself");
        }

        if (Content.Cache.Document(templateFile) is not { } json)
        {
            // A renderer without a mesh shows where the thing should be.
            target.Attach(typeof(Renderer));
            throw Content.Missing(Path.ChangeExtension(templateFile, null), "template");
        }

        m_OpenTemplates.Push(templateFile);
        ApplyFile(target, templateFile, json);
        m_OpenTemplates.Pop();
    }

    private void ApplyOverrides(SceneObject target, JsonElement overrides, ReferenceScope scope)
    {
        foreach (JsonProperty entry in overrides.EnumerateObject())
        {
            // Looked up at once, so the child must come from the template or from a "children"
            // entry further up.
            Transform child = target.Transform.Find(entry.Name) ?? throw new ContentException($"there is no child '{entry.Name}'");
            Apply(child.SceneObject, entry.Value, scope);
        }
    }

    private void ApplyComponents(SceneObject target, JsonElement components, ReferenceScope scope)
    {
        foreach (JsonProperty entry in components.EnumerateObject())
        {
            if (ContentTypes.Find(entry.Name, typeof(Component)) is not { } type)
            {
                // Reported rather than thrown, so that the other components are still applied.
                scope.Report(target, $"there is no component '{entry.Name}'");
                continue;
            }

            if (type.IsAbstract)
            {
                ApplyToSubclass(target, type, entry.Value, scope);
                continue;
            }

            // Components that a template brought are changed, in their order; any further ones are added.
            var present = new Queue<Component>(target.Components.Where(component => component.GetType() == type));
            // If the template brought two of this type and the list has three entries, the first
            // two change those and the third attaches a new one. Only the exact type counts as
            // present, not a subclass.
            foreach (JsonElement fields in ValueReader.OneOrMany(entry.Value))
            {
                (m_InTall ? m_TallFields : m_Unfilled).Add((present.Count > 0 ? present.Dequeue() : Attach(target, type), fields, scope));
            }
        }
    }

    /// <summary>Fields written for an abstract class go to the subclass that the object has, or that a user of its template adds.</summary>
    private void ApplyToSubclass(SceneObject target, Type type, JsonElement fields, ReferenceScope scope)
    {
        if (target.Components.FirstOrDefault(type.IsInstanceOfType) is { } present)
        {
            (m_InTall ? m_TallFields : m_Unfilled).Add((present, fields, scope));
        }
        else
        {
            // Kept until Attach adds a component that fits.
            m_ForSubclasses.Add((target, type, fields, scope));
        }
    }

    private Component Attach(SceneObject target, Type type)
    {
        Component component = target.Attach(type);
        // Runs before the caller queues the component's own fields, so those are filled later and
        // win over the waiting ones. Waiting entries are not removed, so a second fitting
        // component gets them too.
        foreach (var waiting in m_ForSubclasses)
        {
            if (waiting.Target == target && waiting.Type.IsAssignableFrom(type))
            {
                m_Unfilled.Add((component, waiting.Fields, waiting.Scope));
            }
        }

        return component;
    }
}
