namespace Tests;

/// <summary>The whole game, with a theme "Test" that adds pickups, an enemy and words for them to Mossbell.</summary>
public abstract class CourseTest : GameTest
{
    protected const string Trial = "trial";

    protected CourseTest()
    {
        AddFile("t/mark.object", "{}");
        AddFile("t/Theme_Test.asset", """
            { "$type": "ThemeAsset", "m_Dependencies": "Theme_Mossbell", "m_CoinMelodies": {},
              "m_Enemies": { "m_EnemiesDetails": { "m_ObjectName": "Moth", "m_ObjectTemplate": "t/mark" } },
              "m_Collectables": { "m_CollectableDetails": [
                { "m_ObjectName": "Penny", "m_Day": true, "m_ObjectTemplate": "t/mark" },
                { "m_ObjectName": "CurrencyB_Pea", "m_Persistent": true, "m_Day": true, "m_ObjectTemplate": "t/mark" }] } }
            """);
        AddFile("t/words/pickups.json", """
            { "pennies": { "takes": "count=3 to=null", "along": { "Count": "<count>", "To": "<to>", "Thing": { "record": "Penny" } } },
              "purse": { "takes": "count=7 hops=2", "thing": { "under": "Collectables" },
                "along": { "Count": "<count>", "Hops": "<hops>", "Thing": { "record": "Penny", "components": { "Wire": { "Targets": "<self>" } } } } },
              "pea": { "takes": "number", "thing": { "record": "CurrencyB_Pea", "name": "Pea-<number>", "label": "pea <number>", "position": [0, 1.5, 0] } } }
            """);
        AddFile("t/words/machines.json", """
            { "sway": { "takes": "by seconds=2", "change": { "components": { "Wire": { "Swing": ["<-by>", 0, "<by*18>"], "Seconds": "<seconds>" } } } },
              "say": { "takes": "text", "change": { "components": { "Wire": { "Note": "He says: <text>" } } } },
              "works": { "takes": "target", "change": { "components": { "Wire": { "Targets+": "<target>" } } } },
              "step": { "takes": "chaser", "thing": { "under": "Enemies" }, "of": "<chaser>",
                "change": { "components": { "Wire": { "Targets+": "<self>", "Points+": ["<place>"] } } } },
              "swarm": { "takes": "apart=2", "is": "Moth@<-apart> Moth@<apart> sway:<apart>" },
              "echo": { "is": "echo" } }
            """);
        ThemeManager.Instance.m_Themes = [.. ThemeManager.Instance.m_Themes, "t/Theme_Test"];
    }

    protected static List<T> All<T>(params SceneObject[] roots)
        where T : class => [.. roots.SelectMany(root => root.GetInterfacesInChildren<T>(true))];

    protected static Vector3[] PlacesOf(string record, params SceneObject[] roots) =>
        [.. All<ObjectReference>(roots).Where(placeholder => placeholder.ReferencedTypeName == record).Select(placeholder => placeholder.Transform.Position)];

    /// <summary>The objects of a whole course, outside the world.</summary>
    protected SceneObject[] Build(string course)
    {
        AddFile($"levels/{Trial}.course", course);
        return Content.BuildScene($"levels/{Trial}");
    }

    /// <summary>The same for rows that need no start and no finish. The first of them is in line 2.</summary>
    protected SceneObject[] BuildRows(string rows) => Build($"* ride theme:Test finishable\n{rows}");

    /// <summary>Plays a course that is on no map up to its first jump, and answers its objects.</summary>
    protected SceneObject[] Play(string course)
    {
        AddFile($"levels/{Trial}.course", course);
        StartLevel(Trial);
        return Scenes.Find(Trial)!.Roots;
    }
}
