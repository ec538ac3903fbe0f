using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// Lets several processes share one run: each goes through all tests and runs those that no other has claimed yet.
/// The claims are files in the folder that ZIMBLER_TEST_CLAIMS names; without it a process runs everything.
/// </summary>
public sealed class SharingFramework(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    private static readonly string? s_Claims = Environment.GetEnvironmentVariable("ZIMBLER_TEST_CLAIMS");

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private static bool Claim(IXunitTestCase test)
    {
        if (s_Claims == null)
        {
            return true;
        }

        string claim = Path.Join(s_Claims, test.UniqueID);
        try
        {
            // Shared, because a lock could fail after the file is made, and nobody would run the test.
            new FileStream(claim, FileMode.CreateNew, FileAccess.Write, FileShare.ReadWrite).Dispose();
            return true;
        }
        catch (IOException) when (System.IO.File.Exists(claim))
        {
            return false;
        }
    }

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
    {
        protected override async void RunTestCases(IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var runner = new Runner(TestAssembly, tests, DiagnosticMessageSink, results, options);
            await runner.RunAsync();
        }
    }

    /// <summary>So that no process is left waiting for the play-through at the end.</summary>
    private sealed class LongestFirst : ITestCollectionOrderer
    {
        public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> all) =>
            all.OrderByDescending(tests => tests.DisplayName.EndsWith(typeof(PlayThrough).FullName!, StringComparison.Ordinal));
    }

    private sealed class Runner(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> all, IMessageSink diagnostics, IMessageSink results, ITestFrameworkExecutionOptions options)
        : XunitTestAssemblyRunner(assembly, all, diagnostics, results, options)
    {
        protected override Task<RunSummary> RunTestCollectionsAsync(IMessageBus bus, CancellationTokenSource cancellation)
        {
            TestCollectionOrderer = new LongestFirst();
            return base.RunTestCollectionsAsync(bus, cancellation);
        }

        protected override async Task<RunSummary> RunTestCollectionAsync(
            IMessageBus bus, ITestCollection collection, IEnumerable<IXunitTestCase> tests, CancellationTokenSource cancellation)
        {
            var summary = new RunSummary();
            foreach (IXunitTestCase test in tests.Where(Claim))
            {
                summary.Aggregate(await base.RunTestCollectionAsync(bus, collection, [test], cancellation));
            }

            return summary;
        }
    }
}
