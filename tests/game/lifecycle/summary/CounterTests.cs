namespace Tests;

public sealed class CounterTests : WorldTest
{
    private readonly List<string> m_Heard = [];
    private readonly Counter m_Counter;

    public CounterTests()
    {
        m_Counter = MakeObject("""{ "components": { "Label": {}, "Counter": { "m_TextLabel": "." } } }""").GetComponent<Counter>()!;
        m_Counter.OnCounterUpdate += () => m_Heard.Add(Text);
        m_Counter.OnCounterFinished += () => m_Heard.Add($"{Text}!");
    }

    private string Text => m_Counter.GetComponent<Label>()!.Text;

    [Theory]
    [InlineData(3, 6, 10, 1.5f, true, "3/10 4/10 5/10 6/10!")]
    [InlineData(3, 0, null, 0.5f, false, "3 2 1 0!")]
    [InlineData(4, 4, 10, 1.5f, true, "4/10!")]
    public void ItWaitsAndThenCountsForItsTime(int start, int end, int? total, float time, bool isTotalTime, string heard)
    {
        m_Counter.Setup(start, end, total, time, isTotalTime, delay: 0.5f);
        m_Counter.Begin();
        Run(1.9f);
        Assert.DoesNotContain(m_Heard, line => line.EndsWith('!'));
        Run(0.2f);

        Assert.Equal(heard, string.Join(' ', m_Heard));
    }

    [Fact]
    public void ASkipBeforeItsStartDoesNotCountAgain()
    {
        m_Counter.Setup(0, 50, time: 1f, isTotalTime: true, delay: 0.5f);
        m_Counter.Begin();
        m_Counter.Skip();
        Run(2f);

        Assert.Equal(["0", "50!"], m_Heard);
    }
}
