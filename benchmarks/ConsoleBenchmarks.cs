using BenchmarkDotNet.Attributes;
using Zimbler;

namespace Benchmarks;

/// <summary>One frame of the developer console with a full log. Closed it allocates nothing; the aim for the log window is under 0.5 ms.</summary>
[MemoryDiagnoser]
public class ConsoleBenchmarks : HeldWorld
{
    [Params(false, true)]
    public bool LogIsOpen { get; set; }

    [Benchmark]
    public void Frame() => Step();

    protected override void Fill()
    {
        ZimblerGame.RegisterContentTypes();
        DeveloperTools.SwitchOn();
        DeveloperTools.Install();
        Arbiscope console = Arbiscope.Instance!;
        for (int i = 0; i < console.Logs.Capacity; i++)
        {
            Arbiscope.Log($"[Track] Row {i} has been built, with all its coins and mushrooms.");
        }

        console.Open(LogIsOpen ? new LogWindow(console) : null);
    }
}
