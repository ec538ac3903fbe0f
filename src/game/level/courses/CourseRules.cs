/*
 * Reports what would keep a course from being finished, without changing it or stopping the load.
 * Check chooses the test by the kind of root: CheckWay follows the jumps of a General level from
 * row to row, while the other kinds only need a TriggerFinish component somewhere. It relies on
 * the rows and platforms that CourseReader.Read has filled in.
 */
namespace Zimbler.Level;

/// <summary>What no single word shows: whether there is a root, and a way from the start to a finish.</summary>
internal static class CourseRules
{
    public static void Check(Course course)
    {
        if (course.Kind == null)
        {
            course.Report(null, "the level has no root: begin with \"* run\", \"* ride\" or \"* arena\"");
        }
        else if (course.Kind == LevelType.General)
        {
            CheckWay(course);
        }
        else if (!course.Things.SelectMany(thing => thing.ComponentTypes()).Contains(typeof(TriggerFinish)))
        {
            course.Report(course.Rows.LastOrDefault()?[0].Token, "the level has no finish: let a trigger end it, as in \"volume finishes\"");
        }
    }

    private static void CheckWay(Course course)
    {
        int finish = course.Rows.FindLastIndex(ways => ways.SelectMany(row => row.Platforms).Any(platform => Is(platform, ePlatformProperty.Finish)));
        if (finish < 0)
        {
            course.Report(course.Rows.LastOrDefault()?[0].Token, "the level has no finish");
            return;
        }

        // Holds row indexes and not ways, so once a row is reached, the platforms of all its ways
        // count. A platform in row 2 that throws him 3 rows adds 5.
        HashSet<int> reached = [0];
        for (int index = 0; index < finish; index++)
        {
            foreach (CourseRow row in reached.Contains(index) ? course.Rows[index] : [])
            {
                reached.UnionWith(row.Platforms.Where(platform => !Is(platform, ePlatformProperty.Breakable)).Select(platform => index + Hop.Rows(platform)));
                reached.UnionWith(row.IsGap ? [index + 1] : []);
            }
        }

        if (!reached.Contains(finish))
        {
            // With the finish in row 10, a jump of 3 from row 8 reaches 11, which is cut to 10 and
            // so leads over the finish. If 7 is the furthest, the gap is there.
            int last = Math.Min(reached.Max(), finish);
            course.Report(course.Rows[last][0].Token, last == finish
                ? "the jump before it leads over the finish"
                : "there is a gap in the rows: he comes down here and finds no platform. Write \"gap\" if he gets on in another way");
        }
    }

    private static bool Is(Thing platform, ePlatformProperty property) => ((PlatformDetails)platform.Record!).m_PlatformProperty == property;
}
