/*
 * Builds a course in passes: the settings first, since the theme decides the vocabulary, then the
 * lines in order, then the work put off in m_Waiting, and last the parents that things have asked
 * for. ReadLine makes one row for each way of a fork, and ReadWords feeds the words to ReadToken.
 * The order of words matters, because m_Line and m_Platform say where the next thing is measured
 * from, and m_Current what a following number or change goes to. A mistake in a word is reported
 * through Course.Guard, and reading goes on.
 */
using System.Text.Json.Nodes;

namespace Zimbler.Level;

/// <summary>Reads a course line by line. It knows rows, forks and heights; all other words come from the <see cref="Vocabulary"/>.</summary>
internal sealed partial class CourseReader(Course course)
{
    /// <summary>What has to wait until all rows and labels are known.</summary>
    private readonly List<(Token Token, Action Finish)> m_Waiting = [];

    /// <summary>The ways of the fork that is being read.</summary>
    private readonly List<Thing> m_Ways = [];

    /// <summary>The row, or on a line that is none, the spot where the next row will be.</summary>
    private Thing m_Line = null!;
    private Thing? m_Platform;
    private Thing? m_Current;

    private Thing Origin => m_Platform ?? m_Line;

    private Thing Current => m_Current ?? throw new ContentException("there is no thing before it to change");

    public static Course Read(string file)
    {
        var course = new Course(file) { Settings = CourseSettings.For(file) };
        List<List<Token>> lines = CourseText.Lines(Content.LoadText(file) ?? "");
        foreach (List<Token> line in lines.Where(line => line[0].Text == "*"))
        {
            line.FindAll(CourseSettings.IsSetting).ForEach(token => course.Guard(token, () => course.Settings.Take(token)));
            // Taken out even when refused, so that a setting is not read again as a word.
            line.RemoveAll(CourseSettings.IsSetting);
        }

        course.Vocabulary = new Vocabulary(Path.ChangeExtension(file, null), ThemeManager.Instance.ChainOf(course.Settings.Theme));
        var reader = new CourseReader(course);
        lines.ForEach(reader.ReadLine);
        // These steps can add things and ask for parents, so hanging comes after them.
        // List.ForEach throws when its list changes, so a waiting step must not add another.
        reader.m_Waiting.ForEach(waiting => course.Guard(waiting.Token, waiting.Finish));
        course.Things.ForEach(thing => course.Guard(thing.Under?.Token, () => reader.Hang(thing)));
        return course;
    }

    private void ReadLine(List<Token> line)
    {
        if (line[0].Text == "*")
        {
            // This spot has no row, so "gap", "up" and "down" fail on such a line. Its things are
            // placed where the next row will start.
            ReadWords(new Thing("") { Offset = NextPlace(way: 0) }, line.Skip(1));
            return;
        }

        List<List<Token>> ways = [[]];
        foreach (Token token in line)
        {
            if (token.Text == "||")
            {
                ways.Add([]);
            }
            else
            {
                ways[^1].Add(token);
            }
        }

        FollowFork(ways.Count, line[0]);
        List<CourseRow> rows = [.. ways.Select((words, way) => AddRow(way, words.FirstOrDefault() ?? line[0]))];
        foreach ((CourseRow row, List<Token> words) in rows.Zip(ways))
        {
            ReadWords(row, words);
        }

        // Added last, because until now Rows.Count is the index of this row, and the last entry is
        // the row before it, which NextPlace takes the height from.
        course.Rows.Add(rows);
    }

    /// <summary>Each way keeps its height; a new one starts at that of the first.</summary>
    private Vector3 NextPlace(int way)
    {
        List<CourseRow>? before = course.Rows.LastOrDefault();
        // A height lasts: "up 2" in row 3 also lifts row 4 and those after it, until another word
        // changes it.
        return new Vector3(0, (before?.ElementAtOrDefault(way) ?? before?[0])?.Place.Y ?? 0, course.Rows.Count * RowData.Depth);
    }

    private CourseRow AddRow(int way, Token token)
    {
        var row = new CourseRow(course.Rows.Count, token) { Offset = NextPlace(way), Parent = m_Ways.ElementAtOrDefault(way) ?? course.Root };
        row.AddComponent(nameof(ManualRow));
        course.Things.Add(row);
        return row;
    }

    private void FollowFork(int ways, Token token)
    {
        // A single way ends the fork, so the next "||" opens a new one. Going from one way to two
        // at row 4 adds "Branch 04" with the paths 00, which is primary, and 01. Going from three
        // ways to two drops only the third path.
        int wanted = ways > 1 ? ways : 0;
        m_Ways.RemoveRange(Math.Min(wanted, m_Ways.Count), Math.Max(0, m_Ways.Count - wanted));
        while (m_Ways.Count < wanted)
        {
            Thing fork = m_Ways.FirstOrDefault()?.Parent ?? AddGroup($"Branch {course.Rows.Count:00}", course.Root, nameof(BranchRootRow), []);
            m_Ways.Add(AddGroup($"Branch Path {m_Ways.Count:00}", fork, nameof(BranchPath), new() { [nameof(BranchPath.m_IsPrimary)] = m_Ways.Count == 0 }));
        }

        Thing AddGroup(string name, Thing parent, string component, JsonObject fields)
        {
            var group = new Thing(name, token) { Parent = parent };
            group.AddComponent(component, fields);
            course.Things.Add(group);
            return group;
        }
    }

    private void ReadWords(Thing line, IEnumerable<Token> words)
    {
        (m_Line, m_Platform, m_Current) = (line, null, null);
        var rest = new Queue<Token>(words);
        while (rest.TryDequeue(out Token? token))
        {
            course.Guard(token, () => ReadToken(token, rest));
        }
    }

    /// <param name="offset">That of the word which this one is a part of.</param>
    private void ReadToken(Token token, Queue<Token> rest, Vector3 offset = default)
    {
        switch (token.Text)
        {
            case "-":
                break;
            case "|":
                m_Platform = m_Current = null;
                break;
            case "gap":
                RowOfLine().IsGap = true;
                break;
            case "up" or "down":
                // The next word is only peeked at, so one that is no number is still read on its
                // own.
                ContentException.Unless(rest.TryPeek(out Token? by) && by.IsNumber, "a number must follow");
                // Places are worked out on demand, so things already put on the row move with it.
                RowOfLine().Offset += Vector3.UnitY * Token.ToNumber(rest.Dequeue().Text) * (token.Text == "up" ? 1 : -1);
                break;
            case ['{', ..]:
                Current.Change(JsonNode.Parse(token.Text, null, Content.JsonOptions)!.AsObject(), token);
                break;
            case not null when token.IsNumber:
                ContentException.Unless(m_Current is { Across: null }, "a place across the track follows the thing that stands there, once");
                Current.Across = Token.ToNumber(token.Text);
                break;
            default:
                ReadWord(token, offset);
                break;
        }
    }

    private CourseRow RowOfLine() => m_Line.Row ?? throw new ContentException("this belongs into a row");

    private void Hang(Thing thing)
    {
        if (thing.Under is not { Name: var name })
        {
            return;
        }

        Thing? parent = course.Find(name, thing);
        // Walks up from the new parent. A ring would have no link to the top of the scene, where
        // CourseWriter starts, and its things would be left out.
        for (Thing? above = parent; above != null; above = above.Parent)
        {
            ContentException.Unless(above != thing, "a thing cannot hang under itself");
        }

        thing.Parent = parent;
    }
}
