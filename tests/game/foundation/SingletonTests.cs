/*
 * Checks the life of scene singletons, asset singletons and the service locator. The small nested
 * types at the end supply one subject for each kind. Registration follows creation and
 * destruction, so the order of spawning, destroying and stepping in each test is part of what is
 * tested.
 */
namespace Tests;

public sealed class SingletonTests : WorldTest
{
    [Fact]
    public void A_duplicate_loses_its_whole_object_and_a_successor_registers()
    {
        var first = Spawn<Lighthouse>();
        SceneObject second = Spawn<Lighthouse>().SceneObject;

        ExpectError("[Singleton] Did not expect duplicate instances of Lighthouse. Destroying duplicate.");
        Assert.True(second == null);
        Assert.Same(first, Lighthouse.Instance);

        // Destroying the registered instance has to free the place at once, as the next spawn must
        // register without an error.
        first.SceneObject.Destroy();
        Assert.True(Lighthouse.Instance == null);
        Assert.Same(Spawn<Lighthouse>(), Lighthouse.Instance);
    }

    [Fact]
    public void The_end_of_a_predecessor_or_duplicate_does_not_clear_the_registration()
    {
        Spawn<Harbour>().SceneObject.Destroy();
        var successor = Spawn<Harbour>();
        Spawn<Harbour>();
        // Lets a step pass before the check, so cleanup left for later could still wrongly clear
        // the registration.
        Step();

        ExpectError("Singleton<Harbour>: ");
        Assert.Same(successor, Harbour.Instance);
    }

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 1)]
    public void An_asset_is_loaded_or_made_and_initialised_once(bool shipped, int expected)
    {
        // With null there is no asset, so the instance is created with its default Height of 1 and
        // an error is logged.
        AddFile("Resources/TideTable.asset", shipped ? """{ "$type": "TideTable", "Height": 7 }""" : null);

        // Instance is read twice, and Initialised must still be 1.
        Assert.Equal((expected, 1), (TideTable.Instance.Height, TideTable.Instance.Initialised));
        if (!shipped)
        {
            Assert.Equal(1, ExpectError("Singleton<TideTable>: Could not find singleton project asset, creating new instance."));
        }
    }

    [Fact]
    public void Services_are_found_by_their_bases_and_a_bad_entry_does_not_stop_the_rest()
    {
        // The second Ferry and the unknown Submarine are the bad entries. Tug comes after them to
        // show that registration continues.
        AddFile("scenes/Services.scene", """
            { "objects": [
              { "name": "Locator", "components": { "ServiceLocator": { "_services": [
                { "type": "Ferry", "service": "#A" }, { "type": "Ferry", "service": "#B" },
                { "type": "Submarine", "service": "#B" }, { "type": "Tug", "service": "#B" } ] } } },
              { "name": "A", "components": { "Ferry": {} } },
              { "name": "B", "components": { "Ferry": {}, "Tug": {} } } ] }
            """);
        LoadScene("Services");

        ExpectError("listed twice");
        ExpectError("Could not find type with name Submarine");
        Assert.Equal("A", ServiceLocator.Instance.GetService<Ferry>()!.Name);
        // Tug is a Boat too, but the base type keeps the service that was registered for it first.
        Assert.Equal("A", ServiceLocator.Instance.GetService<Boat>()!.Name);
        Assert.Equal("B", ServiceLocator.Instance.GetService<Tug>()!.Name);
        // Component itself is not registered as a base, so asking for it gives null and an error.
        Assert.Null(ServiceLocator.Instance.GetService<Component>());
        ExpectError("The requested service Engine.Component is not registered");
    }

    public sealed class Lighthouse : SceneSingleton<Lighthouse>;

    /// <summary>
    /// The base is a different class from the one Lighthouse uses, despite the same short name,
    /// hence the qualified name.
    /// </summary>
    public sealed class Harbour : NimbralEngine.SceneSingleton<Harbour>;

    public abstract class Boat : Component;

    public sealed class Ferry : Boat;

    public sealed class Tug : Boat;

    public sealed class TideTable : Singleton<TideTable>
    {
        public int Height = 1;

        public int Initialised { get; private set; }

        /// <summary>
        /// Goes through Instance instead of this, so the instance has to be registered before
        /// Initialize is called.
        /// </summary>
        protected override void Initialize() => Instance.Initialised++;
    }
}
