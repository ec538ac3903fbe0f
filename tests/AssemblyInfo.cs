// There is one world at a time, so the tests of a process follow each other. ./check starts several processes.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("Tests.SharingFramework", "Tests")]
