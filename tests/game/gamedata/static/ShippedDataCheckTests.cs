namespace Tests;

public class ShippedDataCheckTests : WorldTest
{
    [Fact]
    public void TheShippedDataHasNoProblems() => Assert.Equal("", string.Join('\n', ShippedDataCheck.Run()));
}
