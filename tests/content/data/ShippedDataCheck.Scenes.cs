/*
 * Walks the JSON of all scenes, objects and assets, and checks the texts, levels and field rules
 * in it. CheckAuthored goes down through lists and objects and lengthens the JsonPlace at each
 * step, so that a problem can name its full path. For an object it first calls CheckFieldRules,
 * which applies the validation attributes of its class, then CheckAuthoredField for each member
 * before it goes into that member's value. Findings go to m_Problems; the galaxy and the text keys
 * must be loaded by then.
 */
using System.Globalization;
using System.Reflection;
using Members = System.Collections.Generic.Dictionary<string, object?>;

namespace Tests;

// Scenes, templates and assets name texts and levels too, and the content loader cannot know whether those exist.
public sealed partial class ShippedDataCheck
{
    private void CheckScenesAndAssets()
    {
        // Sorted, so that problems come out in the same order on each run.
        foreach (var file in Content.Files.Where(file => Path.GetExtension(file) is ".scene" or ".object" or ".asset").Order())
        {
            CheckAuthored(JsonDictionary.ParseObject(Content.LoadText(file)), new JsonPlace(file, ""));
        }
    }

    private void CheckAuthored(object? json, JsonPlace place)
    {
        if (json is List<object?> items)
        {
            for (var i = 0; i < items.Count; i++)
            {
                CheckAuthored(items[i], place.Item(i));
            }
        }
        else if (json is Members members)
        {
            CheckFieldRules(members, place);
            foreach (var (key, value) in members)
            {
                // A new builder for each member keeps its errors apart. Only their messages are
                // used, since the place already gives the path.
                var result = new ValidationResultBuilder();
                CheckAuthoredField(key, value, result);
                m_Problems.AddRange(result.Errors.Select(error => $"{place.Member(key)}: {error.Message}"));
                CheckAuthored(value, place.Member(key));
            }
        }
    }

    /// <summary>An object is of the class that it names, or else of the one that it stands under, as components do.</summary>
    private void CheckFieldRules(Members members, JsonPlace place)
    {
        // Without "$type", the last part of the path is taken: "components.InRoomObject" gives
        // InRoomObject. A path without a dot is taken whole, because LastIndexOf then gives -1 and
        // the slice starts at 0.
        var name = members.GetValueOrDefault("$type") as string ?? place.Field[(place.Field.LastIndexOf('.') + 1)..];
        if (ContentTypes.Find(name) is not { } type)
        {
            return;
        }

        foreach (var (key, value) in members)
        {
            // Only members written in the file are tested; a field that the file leaves out is not
            // reported here.
            if (JsonRecord.Of(type).Fields.GetValueOrDefault(key) is { } field && field.IsDefined(typeof(ValidationAttribute)))
            {
                // The parser gives whole numbers as long and others as double, so they are
                // converted to the field's own type before a rule compares them.
                var typed = value is long or double ? Convert.ChangeType(value, field.FieldType, CultureInfo.InvariantCulture) : value;
                m_Problems.AddRange(field.GetCustomAttributes<ValidationAttribute>()
                    .SelectMany(rule => rule.Check(typed)).Select(message => $"{place.Member(key)}: {message}"));
            }
        }
    }

    private static void CheckAuthoredField(string key, object? value, ValidationResultBuilder result)
    {
        // Goes by the member's key or by the shape of its value, whatever class it stands in.
        switch (key, value)
        {
            case ("m_LocalisationEnum", string text):
                CheckTextKey(text, result);
                break;
            case (nameof(UILocalizer), Members label) when label.GetValueOrDefault("m_Id") is string text:
                CheckTextKey(text, result);
                break;
            case ("m_SceneGuid", string guid):
                // The special systems are kept apart from the others, so both are searched for the
                // guid.
                var levels = Galaxy.Concat(Galaxy.SpecialSystems).SelectMany(system => system.Levels);
                result.Require(levels.Any(level => level.Guid == guid), "", $"The galaxy has no level {guid}.");
                break;
            // Takes any object with a Sector key that reads as a LevelDefinition. Indices left out
            // count as 0: Planet 2 with Sector 4 means System 0, Planet 2, Sector 4, Level 0. An
            // object that cannot be read so is left alone.
            case (_, Members place) when place.ContainsKey(nameof(LevelDefinition.Sector))
                && new GraphSerializer().TryReadParsed(place, out LevelDefinition level).Succeeded:
                CheckLevel(level, result);
                break;
        }
    }
}
