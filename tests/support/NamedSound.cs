/*
 * Walks every content file and records each clip held by an authored member, either directly or in
 * an array, with the path of members leading to it. Scenes are built and templates loaded to reach
 * their components, and files with a registered content type are loaded as that type. Both routes
 * feed the recursive Gather, which shares one result list and one set of visited objects.
 */
using System.Collections;

namespace Tests;

/// <summary>A clip that content names somewhere, with what is said beside it of how loud and how fast to play it.</summary>
internal sealed record NamedSound(string Where, AudioClip Clip, string[] Silencers)
{
    /// <summary>Everything that the scenes, templates and assets of the game name.</summary>
    public static List<NamedSound> All()
    {
        List<NamedSound> found = [];
        // Compares by reference, so equal but distinct objects are both searched, while cycles
        // end. Boxed structs skip this set, since each boxing makes a new reference.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (string file in Content.Files)
        {
            string path = Path.ChangeExtension(file, null);
            SceneObject[] objects = Content.IsScene(file) ? Content.BuildScene(path)
                : file.EndsWith(Content.TemplateExtension) ? [Content.Load<SceneObject>(path)!]
                : [];
            List<Component> components = [];
            Array.ForEach(objects, root => root.GetComponentsInChildren(components, includeInactive: true, append: true));
            components.ForEach(component => Gather(component, $"{file}: {component.Name}", isRoot: true));
            if (ContentTypes.Extensions.TryGetValue(Path.GetExtension(file), out Type? kind))
            {
                Gather(Content.Load(path, kind), file);
            }
        }

        return found;

        void Gather(object? thing, string where, bool isRoot = false)
        {
            // What another object or component says is found with its own file.
            if (thing is null or string or SceneObject || (thing is Component && !isRoot) || thing.GetType() is { IsPrimitive: true } or { IsEnum: true }
                || (!thing.GetType().IsValueType && !seen.Add(thing)))
            {
                return;
            }

            if (thing is IEnumerable elements)
            {
                foreach (object? element in elements)
                {
                    Gather(element, where);
                }

                return;
            }

            var members = AuthoredMember.Of(thing.GetType()).Select(member => (Name: member.Key, Value: member.Value.Get(thing))).ToArray();
            // The pattern matches only floats: a member "HitVolume" of 0f is listed, an int 0 is
            // not. The names go with all clips of the same object.
            string[] silencers = [.. members
                .Where(member => member is { Value: <= 0f } && (member.Name.EndsWith("Volume") || member.Name.EndsWith("Pitch")))
                .Select(member => member.Name)];
            foreach ((string name, object? value) in members)
            {
                string here = $"{where} > {thing.GetType().Name}.{name}";
                AudioClip[] clips = value as AudioClip[] ?? (value is AudioClip single ? [single] : []);
                // Added before Gather checks for visited objects, so a clip named by two members
                // gets two records.
                found.AddRange(clips.Select(clip => new NamedSound(here, clip, silencers)));
                Gather(value, here);
            }
        }
    }
}
