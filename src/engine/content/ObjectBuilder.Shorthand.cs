/*
 * Parameters are stored per object when its description declares them, and a later key that
 * ApplyEntry does not know is looked up here and rewritten as an ordinary description. Changes
 * under "tall" run through the same Apply, with m_InTall steering them into lists instead of onto
 * the object. NoteTallChanges works through those lists after the wide fields are filled, and
 * leaves the objects in their wide state.
 */
using System.Text.Json;

namespace Engine;

// What keeps the files of screens short: the parameters of templates, and changes for a tall window.
internal sealed partial class ObjectBuilder
{
    private readonly Dictionary<(SceneObject Target, string Name), JsonElement> m_Parameters = [];
    private readonly List<(Component Component, JsonElement Fields, ReferenceScope Scope)> m_TallFields = [];
    private readonly List<(SceneObject Target, bool Active)> m_TallActive = [];
    private bool m_InTall;

    private void DeclareParameters(SceneObject target, JsonElement parameters)
    {
        foreach (JsonProperty parameter in parameters.EnumerateObject())
        {
            // A later declaration of the same name on the same object replaces the earlier one.
            m_Parameters[(target, parameter.Name)] = parameter.Value;
        }
    }

    /// <summary>
    /// A parameter leads to places like "Child:Component.Field" or "Child:key". One that ends in "=value" gets that value,
    /// with the argument in place of a star.
    /// </summary>
    private void ApplyParameter(SceneObject target, string name, JsonElement argument, ReferenceScope scope)
    {
        if (!m_Parameters.TryGetValue((target, name), out JsonElement places))
        {
            string[] known = [.. m_Parameters.Keys.Where(key => key.Target == target).Select(key => key.Name).Order()];
            throw new ContentException("an object has no such field" + (known.Length > 0 ? $"; its template takes {string.Join(", ", known)}" : ""));
        }

        foreach (JsonElement place in ValueReader.OneOrMany(places))
        {
            // At most three parts, so the value may itself hold colons and equals signs. An empty
            // first part, as in ":Component.Field", means the object itself.
            string[] words = place.GetString()!.Split([':', '='], 3);
            Transform? child = words.Length < 2 ? null : words[0] == "" ? target.Transform : target.Transform.Find(words[0]);
            SceneObject owner = child?.SceneObject ?? throw new ContentException($"'{place}' leads nowhere");
            // With the argument "ink", "Icon:Image.Tint='*'" becomes {"components": {"Image":
            // {"Tint": "ink"}}}. Single quotes spare the file escaped double ones.
            string value = words.Length > 2 ? words[2].Replace("*", argument.ToString()).Replace('\'', '"') : argument.GetRawText();
            string entry = words[1].Split('.') is [var component, var field]
                ? $$"""{ "components": { "{{component}}": { "{{field}}": {{value}} } } }"""
                : $$"""{ "{{words[1]}}": {{value}} }""";
            // The key may be a parameter of the child in turn, so an argument can pass down
            // through nested templates.
            Apply(owner, JsonElement.Parse(entry, Content.JsonOptions), scope);
        }
    }

    private void ApplyTall(SceneObject target, JsonElement changes, ReferenceScope scope)
    {
        // Stays on through all nested Apply calls. A "tall" within a tall part is refused, so none
        // can switch it off early.
        m_InTall = true;
        Apply(target, changes, scope);
        m_InTall = false;
    }

    /// <summary>Comes last, when all that the wide window shows is known.</summary>
    private void NoteTallChanges()
    {
        foreach ((SceneObject target, bool active) in m_TallActive)
        {
            // An object that is off could not switch itself on.
            TallVariant.Note(target.Transform.Parent?.SceneObject ?? target, target, "", target.ActiveSelf, active);
        }

        foreach (var changes in m_TallFields.GroupBy(fields => fields.Component))
        {
            Component component = changes.Key;
            // All members are read before filling, since the wide values are gone afterwards.
            var before = AuthoredMember.Of(component.GetType()).Select(member => (member.Key, member.Value, member.Value.Get(component))).ToList();
            Fill(changes);
            var after = before.ConvertAll(member => member.Value.Get(component));
            foreach (((string name, AuthoredMember member, object? wide), object? tall) in before.Zip(after))
            {
                // If filling turns 10 into 16, both are noted and the member goes back to 10.
                // Members that stay equal are left out.
                if (!Equals(wide, tall))
                {
                    TallVariant.Note(component.SceneObject, component, name, wide, tall);
                    member.Set(component, wide);
                }
            }
        }
    }
}
