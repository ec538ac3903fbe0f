/*
 * Turns one word of a course into things, by the definition that the vocabulary holds for it.
 * ReadWord sends defined words to Follow and makes the others straight from their description.
 * Follow reads a word's parts through ReadToken, so words nest, and then applies its own thing,
 * line, scenery and change. They share m_Platform and m_Current with the line reader, and later
 * words build on both. Work that needs rows or labels still to come goes into m_Waiting, which
 * Read runs after the last line.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zimbler.Level;

// Doing what a word's definition says.
internal sealed partial class CourseReader
{
    private const int DeepestWord = 8;

    private void ReadWord(Token token, Vector3 outerOffset)
    {
        Vector3 offset = outerOffset + token.Offset;
        int before = course.Things.Count;
        if (token.Name == "")
        {
            Current.Offset += token.Offset;
        }
        else if (course.Vocabulary.FindWord(token.Name) is { } word)
        {
            Follow(word, token, offset);
        }
        else
        {
            // Even a word that means nothing takes the number and the changes that follow it, so that it is one mistake.
            m_Current = new Thing("");
            m_Current = Make(course.Vocabulary.Describe(token.Name), token, Origin, offset);
            ContentException.Unless(token.Arguments.Count == 0, "it takes no values");
        }

        if (token.Label is { } label)
        {
            // If the word has made several things, the first of them gets the label; if it has
            // made none, the current thing does.
            course.Label(course.Things.ElementAtOrDefault(before) ?? Current, label, token);
        }
    }

    private void Follow(Word word, Token token, Vector3 offset)
    {
        Arguments arguments = word.Bind(token.Arguments);
        ContentException.Unless(token.Depth < DeepestWord, "this word is made of itself");
        var parts = new Queue<Token>(CourseText.Words(arguments.FillText(word.Is)).Select(part => new Token(token.Line, part) { Within = token }));
        while (parts.TryDequeue(out Token? part))
        {
            course.Guard(part, () => ReadToken(part, parts, offset));
        }

        // Taken after the parts, so that a platform among them is the origin of the word's own
        // thing, and a change without an "of" goes to the thing they left current.
        Thing? changed = m_Current;
        Thing origin = Origin, spot = new("", token, origin) { Offset = offset };
        if (word.Thing != null)
        {
            string self = $"thing {course.Things.Count}";
            arguments.Set("self", '#' + self);
            spot = Make(arguments.Fill(word.Thing), token, origin, offset);
            course.Label(spot, self, token);
            m_Current = word.Along == null ? spot : m_Current;
        }

        if (word.Along != null)
        {
            var line = Read<ArcLine>(arguments.Fill(word.Along));
            // Fixed now, because m_Line has moved on by the time the line is laid.
            CourseRow row = RowOfLine();
            m_Waiting.Add((token, () => Lay(line, token, origin, row, offset)));
        }

        if (word.Scatter != null)
        {
            // The row being read joins Rows only after its words, so the count is its index.
            course.Scenery.Add(new SceneryStretch(token, course.Rows.Count, Read<SceneryBand>(arguments.Fill(word.Scatter))));
        }

        if (word.Change != null && word.Of == "")
        {
            ChangeFrom(spot, changed ?? throw new ContentException("there is no thing before it to change"));
        }
        else if (word.Change != null)
        {
            m_Waiting.Add((token, () => ChangeFrom(spot, course.Find(arguments.FillText(word.Of), spot) ?? course.Root)));
        }

        void ChangeFrom(Thing from, Thing target)
        {
            arguments.Set("place", CourseWriter.Numbers(from.Place - target.Place).ToJsonString());
            target.Change(arguments.Fill(word.Change), token);
        }
    }

    private static T Read<T>(JsonObject json) => Content.Read<T>(JsonSerializer.SerializeToElement(json));

    private Thing Make(JsonObject description, Token token, Thing origin, Vector3 offset)
    {
        DetailDescriptorBase? record = (string?)description["record"] is { } name ? course.Vocabulary.GetRecord(name) : null;
        // A platform that follows another is measured from the line and not from that platform;
        // other things keep the platform as their origin.
        Thing thing = course.Add(Path.GetFileName(token.Name), record, token, record is PlatformDetails && origin == m_Platform ? m_Line : origin);
        m_Platform = record is PlatformDetails ? thing : m_Platform;
        // Must come before Change, which adds the description's "position" to it.
        thing.Offset = offset;
        if (description.Remove("label", out JsonNode? label))
        {
            course.Label(thing, (string)label!, token);
        }

        description.Remove("record");
        thing.Change(description, token);
        return thing;
    }

    private void Lay(ArcLine line, Token token, Thing start, CourseRow row, Vector3 offset)
    {
        foreach (Vector3 place in line.Places(course, start))
        {
            CourseRow holder = course.RowAt(place.Z, row);
            // Make alters the description and the thing keeps it, so each place needs a fresh one.
            // The holder's place is taken off because the new thing is measured from the holder.
            Make(JsonObject.Create(line.Thing) ?? [], token, holder, place + offset - holder.Place);
        }
    }
}
