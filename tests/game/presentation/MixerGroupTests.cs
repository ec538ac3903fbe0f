using System.Text.Json;

namespace Tests;

/// <summary>A sound outside the mixer would go on when the player switches effects or music off.</summary>
public sealed class MixerGroupTests : WorldTest
{
    [Fact]
    public void EveryShippedClipValueNamesAMixerGroup() => Assert.Equal("", string.Join('\n',
        from file in Content.Files
        where Path.GetExtension(file) is ".object" or ".asset" or ".scene" or ".animator"
        from clip in Ungrouped(JsonElement.Parse(Files.Read(file)!, Content.JsonOptions))
        select $"{file} plays {clip} without a group"));

    /// <summary>A group holds for the value that names it and for the variants inside it. An ambience gets its group from the controller.</summary>
    private static IEnumerable<string> Ungrouped(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Array => json.EnumerateArray().SelectMany(Ungrouped),
        JsonValueKind.Object when !json.EnumerateObject().Any(IsGroup) =>
            json.EnumerateObject().Where(field => field.Name != "m_AmbientClip").SelectMany(field => IsClip(field) ? [field.Value.GetString()!] : Ungrouped(field.Value)),
        _ => [],
    };

    private static bool IsGroup(JsonProperty field) => field.Value.ValueKind == JsonValueKind.String && field.Value.GetString()!.StartsWith("sound/mixer/");

    private static bool IsClip(JsonProperty field) => field is { Name: "m_Clip" or "m_DefaultClip", Value.ValueKind: JsonValueKind.String }
        && (Content.Files.Contains($"{field.Value}.sound") || Content.Files.Contains($"{field.Value}.music"));
}
