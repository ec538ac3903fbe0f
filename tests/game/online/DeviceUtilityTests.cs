/*
 * Covers three small helpers: the year class of a machine, the prompt for a rating, and the list
 * of naughty words. Each test sets the machine, the stored run count or the word file first and
 * then asks the helper.
 */
namespace Tests;

public sealed class DeviceUtilityTests : OnlineTest
{
    [Theory]
    [InlineData(767, 1, 3000, 2009)]
    [InlineData(1024, 4, 1300, 2012)]
    [InlineData(1025, 4, 1799, 2012)]
    [InlineData(3072, 8, 0, 2014)]
    [InlineData(4097, 7, 0, 2016)]
    [InlineData(6144, 8, 0, 2017)]
    [InlineData(6145, 8, 0, 2018)]
    public void Machines_are_classed_by_year(int memory, int processors, int megahertz, int year)
    {
        (Machine.MemoryMegabytes, Machine.ProcessorCount, Machine.ProcessorMegahertz) = (memory, processors, megahertz);
        Assert.StartsWith($"(CLASS_{year}) {processors}@{megahertz}MHz, ", YearClass.GetReport());
    }

    [Fact]
    public void Every_sixth_run_asks_for_a_rating_until_one_was_given()
    {
        // A negative stored count must be taken as zero; counted on from -3, the first prompt
        // would come in run 9, not 6.
        Preferences.SetInt("APP_RUN_COUNT", -3);
        List<int> prompts = [];
        for (int run = 1; run <= 20; run++)
        {
            RateThisApp.OpenOrResume(() => prompts.Add(run));
            if (run == 13)
            {
                RateThisApp.UserHasRated();
            }
        }

        // Run 18 would be the next, but the rating given in run 13 ends the prompts.
        Assert.Equal([6, 12], prompts);
    }

    [Theory]
    [InlineData("  TURNIP ", true)]
    [InlineData("you  turnip you", true)]
    [InlineData("turnips", false)]
    [InlineData("", false)]
    public void Naughty_words_are_found_whole(string name, bool naughty)
    {
        // The line break must not become part of the word, or no name would match.
        AddFile("Resources/NaughtyList.txt", "turnip\r\n");
        var list = Spawn<NaughtyListHelper>();
        list.StartRoutine(list.LoadNaughtyList());
        Step();
        Assert.Equal(naughty, list.IsOnNaughtyList(name));
    }
}
