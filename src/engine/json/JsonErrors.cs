using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>The reader counts lines and bytes from 0; people and their editors count lines and letters from 1.</summary>
public static class JsonErrors
{
    /// <summary>What went wrong in reading this text, as "line 3, column 12: ...".</summary>
    public static string Describe(JsonException error, string text)
    {
        if (error is not { LineNumber: { } line, BytePositionInLine: { } position })
        {
            return error.Message;
        }

        byte[] bytes = Encoding.UTF8.GetBytes(text.Split('\n').ElementAtOrDefault((int)line) ?? "");
        int column = Encoding.UTF8.GetCharCount(bytes, 0, (int)Math.Min(position, bytes.Length));
        return $"line {line + 1}, column {column + 1}: {error.Message.Split(" LineNumber: ")[0].TrimEnd(' ', '|')}";
    }
}
