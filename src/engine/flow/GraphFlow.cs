namespace Engine;

/// <summary>One thread of execution through a graph. It lasts as long as one unit hands on to the next without waiting.</summary>
public sealed class GraphFlow
{
    private const int MaxDepth = 1000;
    private const string Told = "Told by its step";

    // Counted over all flows, since a service that answers at once goes on in a new one.
    private static int s_Depth;

    /// <summary>Runs what the output leads to, inside this call. Nothing happens once the runner is destroyed.</summary>
    public void Invoke(ControlOutput output) => Enter(output.Junction.Target);

    internal void Enter(ControlUnit? unit)
    {
        if (unit is null || unit.Runner == null)
        {
            return;
        }

        s_Depth++;
        try
        {
            if (s_Depth > MaxDepth)
            {
                throw new InvalidOperationException($"more than {MaxDepth} steps follow each other without a wait");
            }

            unit.Enter(this);
        }
        catch (Exception problem) when (!problem.Data.Contains(Told))
        {
            problem.Data[Told] = true;
            Logger.Error($"[Flow] {unit.Place}: {problem.Message}");
            throw;
        }
        finally
        {
            s_Depth--;
        }
    }
}
