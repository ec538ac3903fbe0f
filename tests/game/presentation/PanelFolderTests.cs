/*
 * Checks that UIManager finds a panel's template through the panel's class. One test walks the
 * concrete UIPanel subclasses by reflection and looks each up in the folder, the other adds a
 * template, then pushes, pops and pushes again. Both use the UIManager.Instance that the scene
 * loaded in the constructor brings.
 */
namespace Tests;

public sealed class PanelFolderTests : WorldTest
{
    /// <summary>Panels that never go on the stack: a scene holds them.</summary>
    private static readonly Type[] s_PlacedByHand = [typeof(InitialLoadingScreen)];

    public PanelFolderTests() => LoadScene("Game_UI");

    [Fact]
    public void EveryPanelClassHasATemplateOfItsName()
    {
        IEnumerable<Type> panels = typeof(UIPanel).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(UIPanel)) && !type.IsAbstract);

        string[] lacking = [.. panels.Except(s_PlacedByHand).Where(type => UIManager.Instance.FindInFolder(type) == null).Select(type => type.Name)];

        Assert.True(lacking.Length == 0, $"content/ui/panels has no NAME.object with that class on its root for: {string.Join(", ", lacking)}");
    }

    [Fact]
    public void ANewFileIsAllThatAPanelNeedsAndItsInstanceIsKept()
    {
        AddFile("ui/panels/some/area/FoundPanel.object", """{ "components": { "FoundPanel": {} } }""");

        FoundPanel? first = UIManager.Instance.Push<FoundPanel>();
        UIManager.Instance.Pop();
        Step();

        // A destroyed object compares equal to null, so this shows that the pop left the panel
        // alive.
        Assert.True(first != null);
        Assert.Same(first, UIManager.Instance.Push<FoundPanel>());
    }

    private sealed class FoundPanel : UIPanel;
}
