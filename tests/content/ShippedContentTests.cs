/*
 * Loads all content first and then gathers the logged errors, so that one failure lists them
 * together.
 */
namespace Tests;

public sealed class ShippedContentTests : WorldTest
{
    [Fact]
    public void EveryNameInEveryFileResolves()
    {
        ContentCheck.LoadEverything();

        string[] problems = [.. Logged.Where(entry => entry.IsError).Select(entry => entry.Message)];
        Assert.True(problems.Length == 0, string.Join('\n', problems));
    }
}
