using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Long work that no frame waits for. Its threads are there from the first piece of work on, because starting one holds up the
/// frame by some milliseconds. They have the usual priority: with a low one single frames took three times as long, presumably
/// because a thread held a lock for memory while it stood back.
/// </summary>
public static class PatientWork
{
    private const int Hands = 3;

    private static readonly BlockingCollection<Action> s_Waiting = [];

    static PatientWork()
    {
        for (int i = 0; i < Hands; i++)
        {
            new Thread(Work) { Name = "Patient work", IsBackground = true }.Start();
        }
    }

    public static void Start(Action work) => s_Waiting.Add(work);

    private static void Work()
    {
        foreach (Action work in s_Waiting.GetConsumingEnumerable())
        {
            work();
        }
    }
}
