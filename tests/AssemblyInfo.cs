// There is one world at a time, so tests follow each other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
