namespace Tests;

public sealed class DeviceTests : WorldTest
{
    [Theory]
    [InlineData("https://example.org/a b?c=1", "https://example.org/a%20b?c=1")]
    [InlineData("HTTP://example.org", "http://example.org/")]
    [InlineData("file:///bin/sh", null)]
    [InlineData("/bin/sh", null)]
    [InlineData("calc.exe", null)]
    [InlineData("market://details", null)]
    [InlineData(null, null)]
    public void OnlyWebLinksAreOpened(string? link, string? opened)
    {
        Assert.Equal(opened != null, Application.OpenLink(link));
        Assert.Equal(opened, ((MemoryDevice)World.Doors.Device).OpenedLinks.SingleOrDefault());
        if (opened == null)
        {
            ExpectError("Only http and https");
        }
    }

    [Theory]
    [InlineData("pt_BR.UTF-8", "pt_BR")]
    [InlineData("de_DE@euro", "de_DE")]
    [InlineData("zh-Hans-CN", "zh_CN")]
    [InlineData("C.UTF-8", "en_US")]
    [InlineData("POSIX", "en_US")]
    [InlineData(null, "en_US")]
    public void LocalesHaveOneForm(string? fromSystem, string expected) => Assert.Equal(expected, SystemLocale.Normalise(fromSystem));

    [Fact]
    public void TheDeviceIdIsMadeOnceForEachDataFolder()
    {
        var folder = new MemoryDataFolder();
        string id = new SystemDevice(folder).UniqueId;

        Assert.Equal(id, new SystemDevice(folder).UniqueId);
        Assert.NotEqual(id, new SystemDevice(new MemoryDataFolder()).UniqueId);
    }

    [Theory]
    [InlineData("device-id.txt", "spare/device-id.txt")]
    [InlineData("spare/device-id.txt", "device-id.txt")]
    public void TheDeviceIdSurvivesOneLossAfterAnother(string first, string second)
    {
        var folder = new MemoryDataFolder();
        string id = new SystemDevice(folder).UniqueId;

        folder.Replace(first, [(byte)(folder.Read(first)![0] ^ 1), .. folder.Read(first)![1..]]);
        Assert.Equal(id, new SystemDevice(folder).UniqueId);
        folder.Delete(second);
        Assert.Equal(id, new SystemDevice(folder).UniqueId);

        folder.Delete(second);
        folder.Replace(first, "any text"u8);
        Assert.Matches($"^(?!{id})[0-9a-f]{{32}}$", new SystemDevice(folder).UniqueId);
        Assert.Equal("any text"u8.ToArray(), folder.Read(first + ".damaged"));
    }

    [Fact]
    public void TheScreenTellsOfANewShapeOnlyAndIgnoresBeingMinimised()
    {
        List<ScreenOrientation> told = [];
        Screen.OrientationChanged += told.Add;

        Screen.SetSize(900, 800);
        Screen.SetSize(500, 800);
        Screen.SetSize(0, 0);

        Assert.Equal([ScreenOrientation.Portrait], told);
        Assert.Equal(new Rect(0, 0, 500, 800), Screen.SafeArea);
    }
}
