/*
 * Rebuilds the text in one pass, tracking depth to indent after each opening bracket and comma and
 * before each closing bracket. It doesn't validate.
 */
using System.Text;

namespace Zimbler.Foundation;

/// <summary>Lays JSON out for reading: one member to a line, indented with tabs.</summary>
public static class JSONPresentationFormatter
{
    public static string Format(string? text)
    {
        // Strips earlier line breaks and tabs so that they don't add to the new ones; spaces stay.
        string json = (text ?? "").ReplaceLineEndings("").Replace("\t", "");
        var result = new StringBuilder();
        int depth = 0;
        for (int i = 0; i < json.Length; i++)
        {
            char c = json[i];
            if (c == '"')
            {
                int end = EndOfText(json, i);
                // Quoted text is copied whole, so brackets and commas inside it cause no breaks.
                result.Append(json.AsSpan(i..end));
                i = end - 1;
                continue;
            }

            // Together with the test after the append, this keeps an empty array as [] on one line
            // and leaves depth unchanged for it.
            if (c == '}' || (c == ']' && json.AsSpan(0, i).TrimEnd(' ') is [.., not '[']))
            {
                BreakLine(result, --depth);
            }

            result.Append(c);
            if (c == '{' || (c == '[' && json.AsSpan(i + 1).TrimStart(' ') is [not ']', ..]))
            {
                BreakLine(result, ++depth);
            }
            else if (c == ',')
            {
                BreakLine(result, depth);
            }
        }

        return result.ToString().Trim();
    }

    /// <summary>
    /// Surplus closing brackets can take depth below zero, which Append would reject as a count.
    /// </summary>
    private static void BreakLine(StringBuilder result, int depth) => result.Append('\n').Append('\t', Math.Max(depth, 0));

    private static int EndOfText(string json, int openingQuote)
    {
        int i = openingQuote + 1;
        while (i < json.Length && json[i] != '"')
        {
            // A backslash takes the next character along, so \" doesn't end the text.
            i += json[i] == '\\' ? 2 : 1;
        }

        // Unclosed text, or a final backslash that steps past the end, is cut to the length.
        return Math.Min(i + 1, json.Length);
    }
}
