namespace Zimbler.Level;

/// <summary>Cuts the text of a course into lines and words. What stands in quotes or brackets stays in one piece.</summary>
internal static class CourseText
{
    /// <summary>The words of each line that has any. A line that begins with "+" continues the one before it.</summary>
    public static List<List<Token>> Lines(string text)
    {
        List<List<Token>> lines = [];
        foreach ((int index, string line) in text.Split('\n').Index())
        {
            List<Token> tokens = [.. Words(line).Select(word => new Token(index + 1, word))];
            if (tokens is [{ Text: "+" }, ..] && lines.Count > 0)
            {
                lines[^1].AddRange(tokens.Skip(1));
            }
            else if (tokens.Count > 0)
            {
                lines.Add(tokens);
            }
        }

        return lines;
    }

    public static IEnumerable<string> Words(string line) => Split(line, at => char.IsWhiteSpace(line[at]))
        .Where(word => word.Length > 0)
        .TakeWhile(word => !word.StartsWith("//", StringComparison.Ordinal));

    /// <summary>The pieces between the separators, which are asked for by their index.</summary>
    public static List<string> Split(string text, Func<int, bool> isSeparator)
    {
        List<string> pieces = [];
        (int start, int depth, bool quoted) = (0, 0, false);
        for (int at = 0; at < text.Length; at++)
        {
            quoted ^= text[at] == '"';
            depth += quoted ? 0 : text[at] switch { '{' or '[' => 1, '}' or ']' => -1, _ => 0 };
            if (!quoted && depth <= 0 && isSeparator(at))
            {
                pieces.Add(text[start..at]);
                start = at + 1;
            }
        }

        pieces.Add(text[start..]);
        return pieces;
    }
}
