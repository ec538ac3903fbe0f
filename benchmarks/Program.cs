/*
 * Chooses by the arguments between the measurements that print their own results and the
 * BenchmarkDotNet suites. The patterns also compare the number of arguments: a bare name matches
 * only when it stands alone, while a trailing list may be empty, which the level measurements take
 * as all shipped levels. Whatever matches nothing, even no arguments, goes on to the benchmark
 * switcher.
 */
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Benchmarks;

switch (args)
{
    case [StartBenchmarks.EmptyWindowArgument]:
        StartBenchmarks.ShowEmptyWindow();
        break;
    case [WindowAllocations.Argument]:
        WindowAllocations.Measure();
        break;
    case [WindowStutter.Argument]:
        WindowStutter.Measure();
        break;
    case [WindowStutter.Argument, string file]:
        WindowStutter.Walk(file);
        break;
    case [WindowWays.Argument]:
        WindowWays.Measure();
        break;
    case [WindowGrowth.Argument]:
        WindowGrowth.Measure();
        break;
    case [WindowPlayThrough.Argument]:
        WindowPlayThrough.Measure();
        break;
    case [LevelPictures.Argument, .. string[] levels]:
        LevelPictures.Measure(levels);
        break;
    case [ScreenPictures.Argument, .. string[] filters]:
        ScreenPictures.Measure(filters);
        break;
    case [LevelCosts.Argument, .. string[] levels]:
        LevelCosts.Measure(levels);
        break;
    default:
        // The in-process toolchain runs the benchmarks inside this program instead of building and
        // starting another for them.
        var job = BenchmarkDotNet.Jobs.Job.ShortRun.WithToolchain(InProcessEmitToolchain.Instance);
        BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, DefaultConfig.Instance.AddJob(job));
        break;
}
