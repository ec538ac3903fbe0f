using System.Diagnostics;

namespace Desktop;

/// <summary>Prints every two seconds what a frame has cost on average, for the game and for drawing.</summary>
internal sealed class FrameStats(SceneDrawer drawer)
{
    private const double ReportSeconds = 2;

    private readonly Stopwatch m_Watch = Stopwatch.StartNew();
    private Cost m_Mark;
    private Cost m_Game;
    private Cost m_Drawing;
    private double m_FrameStart;
    private double m_Longest;
    private int m_Frames;

    public void BeginFrame()
    {
        m_Mark = Now();
        m_FrameStart = m_Mark.Milliseconds;
    }

    public void BeginDrawing() => Charge(ref m_Game);

    public void EndFrame()
    {
        Charge(ref m_Drawing);
        m_Longest = Math.Max(m_Longest, m_Mark.Milliseconds - m_FrameStart);
        m_Frames++;
        if (m_Watch.Elapsed.TotalSeconds >= ReportSeconds)
        {
            Console.WriteLine(
                $"{m_Frames / m_Watch.Elapsed.TotalSeconds:0} frames/s; game {Mean(m_Game)}; drawing {Mean(m_Drawing)}; "
                + $"longest frame {m_Longest:0} ms; {drawer.DrawCalls} draw calls, {drawer.Triangles} triangles");
            m_Game = default;
            m_Drawing = default;
            m_Frames = 0;
            m_Longest = 0;
            m_Watch.Restart();
        }
    }

    private string Mean(Cost cost) => $"{cost.Milliseconds / m_Frames:0.00} ms, {cost.Bytes / m_Frames} bytes";

    private Cost Now() => new(m_Watch.Elapsed.TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread());

    private void Charge(ref Cost account)
    {
        var now = Now();
        account = new Cost(account.Milliseconds + now.Milliseconds - m_Mark.Milliseconds, account.Bytes + now.Bytes - m_Mark.Bytes);
        m_Mark = now;
    }

    private readonly record struct Cost(double Milliseconds, long Bytes);
}
