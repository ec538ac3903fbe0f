using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

public sealed class MapDressingTests : MapTest
{
    private static readonly View[] s_Road = [View.Galaxy, View.Planet, View.Sector, View.Planet, View.Galaxy];

    [Fact]
    public void EveryKindShowsInItsOwnViewsOfItsOwnPlace()
    {
        BootWithPlayed(4);
        OpenMap(View.Sector);
        (string Kind, View[] Views, Transform Here, Transform? Elsewhere)[] kinds =
        [
            ("Galaxy", [View.Galaxy], Globe.Transform, null),
            ("Planet", [View.Planet], Globe.Transform, Map.GetCurrentPlanetInstance(1)!.Transform),
            ("PlanetAndSector", [View.Planet, View.Sector], Globe.Transform, Map.GetCurrentPlanetInstance(1)!.Transform),
            ("Sector", [View.Sector], Site.Transform, Globe.GetSector(1)!.Transform),
            ("Level", [View.Sector], Site.GetLevel(2)!.Transform, Globe.GetSector(1)!.GetLevel(0)!.Transform),
        ];
        List<(SceneObject Thing, View[] Views)> things = [];
        foreach ((string kind, View[] views, Transform here, Transform? elsewhere) in kinds)
        {
            foreach (string component in new[] { $"{kind}GOActivator", $"{kind}Decoration" })
            {
                AddFile($"{component}.object", $$"""
                    { "components": { "{{component}}": {}, "ClipPlayer": { "PlayOnEnable": false, "Clips": ["map/clips/come", "map/clips/go"] } } }
                    """);
                SceneObject template = Content.Load<SceneObject>(component)!;
                things.Add((template.Copy(here), views));
                if (elsewhere != null)
                {
                    things.Add((template.Copy(elsewhere), []));
                }
            }
        }

        Player.Wait(1f);
        Check(View.Sector);
        foreach (View view in s_Road)
        {
            Map.ChangeView(view);
            Settle();
            Player.Wait(0.6f);
            Check(view);
        }

        void Check(View view) => Assert.All(things, thing =>
            Assert.Equal(thing.Views.Contains(view), thing.Thing.ActiveSelf && thing.Thing.Transform.LocalScale.X > 0.5f));
    }

    [Theory]
    [InlineData(View.Galaxy)]
    [InlineData(View.Planet)]
    [InlineData(View.Sector)]
    public void ATokenIsGoneWhereItWouldBeSeenFromItsEdge(View view)
    {
        BootWithPlayed(7);
        foreach (int shown in new[] { 0, 1 })
        {
            OpenMap(view, sector: shown);
            Map.PlanetMenuCamera.GetComponentInChildren<Camera>()!.Render();
            Assert.All([0, 1], sector => Assert.Equal(
                sector == shown ? 1f : 0f, Globe.GetSector(sector)!.GetLevel(1)!.GetComponentInChildren<LevelCounter>()!.Transform.LocalScale.X, 0.01f));
        }
    }
}
