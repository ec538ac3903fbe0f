/*
 * Holds the newest messages up to the capacity and files each under the bracketed words in its
 * text. CaptureLog turns the words into a bit mask through PagesOf and then queues the entry, and
 * Filtered later tests that mask and the type against the two filters. Page bits depend on the
 * position in m_PageList, so names may only be added at its end.
 */
using System.Text;

namespace Zimbler.DevTools;

/// <summary>The latest messages, filed on pages by the bracketed words in them.</summary>
public sealed class LogBook(int capacity)
{
    /// <summary>The bit of messages without a tag. The named pages follow it.</summary>
    public const int DefaultPage = 1;

    /// <summary>
    /// With the default page these fill the 32 bits of an int. The last page, 2 &lt;&lt; 30, is the
    /// sign bit, so masks are compared with zero by != and not by &gt;.
    /// </summary>
    private const int MostPages = 31;

    private readonly Queue<ConsoleLog> m_Entries = new();
    private readonly List<string> m_PageList = [];
    private int m_Marker;

    public int Capacity => capacity;

    /// <summary>Oldest first.</summary>
    public IReadOnlyCollection<ConsoleLog> Entries => m_Entries;

    public IReadOnlyList<string> Pages => m_PageList;

    /// <summary>
    /// Minus one has all bits set and lets every type through.
    /// </summary>
    public int TypeFilter { get; set; } = -1;

    public int PageFilter { get; set; } = DefaultPage;

    public eLogPassage Passage { get; set; }

    public bool Paused { get; set; }

    /// <summary>
    /// The shift is done before the &amp;. A filter of 4 passes Warning, whose number is 2, since 4
    /// &gt;&gt; 2 &amp; 1 is 1.
    /// </summary>
    public IEnumerable<ConsoleLog> Filtered => m_Entries.Where(entry => (TypeFilter >> (int)entry.Type & 1) != 0 && (PageFilter & entry.Pages) != 0);

    /// <summary>Answers whether it was kept.</summary>
    public bool CaptureLog(ConsoleLog entry)
    {
        if (!Paused)
        {
            entry.Pages = PagesOf(entry.Text);
            Insert(entry);
        }

        return !Paused;
    }

    /// <summary>
    /// Goes round CaptureLog, so a marker is added even while paused and stays on the default page.
    /// </summary>
    public void AddMarker() => Insert(new ConsoleLog($">>>   MARKER {m_Marker++}   <<<", "", LogType.Marker));

    /// <summary>
    /// The page names stay, and with them the meaning of the bits in PageFilter.
    /// </summary>
    public void Clear() => m_Entries.Clear();

    /// <summary>The body of a mail.</summary>
    public string Export(IEnumerable<ConsoleLog> entries, float runTime)
    {
        var body = new StringBuilder($"Version = {Application.Version}\nDevice Name = {Device.Name}\nOS = {Device.OperatingSystem}\nRun Time = {runTime:F2}");
        foreach (ConsoleLog entry in entries)
        {
            body.Append($"\n{entry.Prefix(Passage)}:<{entry.Type}>{entry.Text}").Append(entry.Stack.Length > 0 ? $"\nSTACK - {entry.Stack}" : "");
        }

        return body.ToString();
    }

    private void Insert(ConsoleLog entry)
    {
        m_Entries.Enqueue(entry);
        if (m_Entries.Count > capacity)
        {
            m_Entries.Dequeue();
        }
    }

    private int PagesOf(string text)
    {
        int pages = 0;
        // Each search resumes at the last closing bracket, also after continue, and an open
        // bracket that is never closed ends the loop.
        for (int open = text.IndexOf('['); open >= 0 && text.IndexOf(']', open) is >= 0 and var close; open = text.IndexOf('[', close))
        {
            string name = text[(open + 1)..close];
            if (name.Contains(' '))
            {
                // No tag: a call stack, say. Those would soon use up all pages.
                continue;
            }

            if (m_PageList.Count < MostPages && !m_PageList.Contains(name))
            {
                m_PageList.Add(name);
            }

            // "[AI][Net] hit" in an empty book gives 2 | 4 = 6. A new name that finds the list
            // full adds no bit.
            pages |= m_PageList.IndexOf(name) is >= 0 and var page ? 2 << page : 0;
        }

        return pages != 0 ? pages : DefaultPage;
    }
}
