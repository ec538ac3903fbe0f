/*
 * Turns each method marked as a journey into test cases, one for each pair of an argument row and
 * a variant. Discover takes the rows from Journeys.Of and the variants from the journey's
 * attribute, and wraps each pair in a Walk. The Walk carries its variant through serialisation and
 * puts it into the static Variant.Current while the test body runs.
 */
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

/// <summary>Makes a test of each variant of a journey.</summary>
public sealed class JourneyDiscoverer(IMessageSink diagnostics) : IXunitTestCaseDiscoverer
{
    public IEnumerable<IXunitTestCase> Discover(ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo attribute)
    {
        IXunitTestCase[] walks =
        [
            .. from journey in Journeys.Of(method.Method.ToRuntimeMethod())
               from variant in journey.Variants
               select new Walk(diagnostics, method, journey.Arguments, variant),
        ];
        // An empty result would leave the journey out of the run unnoticed.
        return walks.Length > 0 ? walks : throw new InvalidOperationException("The journey has parameters, but no rows for them.");
    }

    private sealed class Walk : XunitTestCase
    {
        private Variant m_Variant;

        [Obsolete("Only for xunit, which deserialises tests.")]
        public Walk()
        {
        }

        public Walk(IMessageSink diagnostics, ITestMethod method, object[] arguments, Variant variant)
            : base(diagnostics, TestMethodDisplay.ClassAndMethod, TestMethodDisplayOptions.None, method, arguments) => m_Variant = variant;

        public override async Task<RunSummary> RunAsync(
            IMessageSink diagnostics, IMessageBus bus, object[] arguments, ExceptionAggregator problems, CancellationTokenSource cancellation)
        {
            // The variant is static, so this relies on walks not overlapping. The reset in the
            // finally block keeps a failed walk from leaving its shape and language to the next
            // test.
            Variant.Current = m_Variant;
            try
            {
                return await base.RunAsync(diagnostics, bus, arguments, problems, cancellation);
            }
            finally
            {
                Variant.Current = default;
            }
        }

        public override void Serialize(IXunitSerializationInfo data)
        {
            base.Serialize(data);
            data.AddValue(nameof(Variant), m_Variant.ToString());
        }

        public override void Deserialize(IXunitSerializationInfo data)
        {
            // Parse accepts just the texts that ToString gives, such as "tall-pt", and throws on
            // others.
            m_Variant = Variant.Parse(data.GetValue<string>(nameof(Variant)));
            base.Deserialize(data);
        }

        protected override string GetDisplayName(IAttributeInfo attribute, string name) => $"{base.GetDisplayName(attribute, name)} [{m_Variant}]";

        /// <summary>
        /// Walks of one row differ only in their variant, so without the suffix they would share an
        /// id.
        /// </summary>
        protected override string GetUniqueID() => $"{base.GetUniqueID()}-{m_Variant}";
    }
}
