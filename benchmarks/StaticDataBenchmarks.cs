using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>What the eight collections add to a first start: reading the shipped copies and making the device copies.</summary>
[MemoryDiagnoser]
public class StaticDataBenchmarks
{
    private readonly Doors m_Doors = new() { Content = FolderContentSource.NearProgram() };

    [GlobalSetup]
    public void RegisterTypes() => Zimbler.ZimblerGame.RegisterContentTypes();

    [Benchmark]
    public void FirstStart()
    {
        using var world = new World(m_Doors);
        StaticData.RefreshAll(null, null);
    }
}
