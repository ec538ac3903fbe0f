/*
 * Builds small screens from JSON templates and tests the interface kit on them, without any real
 * game panel. Open wraps a template in a panel file for Showroom and opens it; Find then fetches a
 * control by the name the template gave it. Buttons with the click "Buy" raise Showroom's Bought,
 * so the tests can tell which clicks got through. Two journeys picture the pieces, and two facts
 * check how buttons rest and how they change size.
 */
namespace Tests;

/// <summary>Every piece of the kit, put together as a screen would.</summary>
public sealed class KitJourneys : GameTest
{
    [Journey(EnglishOnly = true)]
    public void Pieces()
    {
        Showroom screen = Open("""
            "template": "ui/screen", "raw": "The kit", "close": "PopSelf",
            "counters": [{ "name": "Savings", "template": "ui/counter" }, { "template": "ui/counter", "icon": "heart" }],
            "content": [{ "template": "ui/split", "grow": 1, "children": [
              { "template": "ui/panel", "grow": 1, "children": [
                { "template": "ui/row", "children": [
                  { "template": "ui/button", "icon": "play", "raw": "Play" },
                  { "template": "ui/quiet-button", "raw": "Later" }] },
                { "template": "ui/row", "children": [
                  { "name": "Buy", "template": "ui/price-button", "raw": "250", "click": "Buy" },
                  { "template": "ui/button", "icon": "lock", "raw": "Soon", "interactable": false }] },
                { "template": "ui/row", "children": [
                  { "template": "ui/round-button", "icon": "gear" },
                  { "template": "ui/round-button", "icon": "tasks", "children": [{ "template": "ui/badge", "raw": "3" }] },
                  { "template": "ui/price", "raw": "90" },
                  { "name": "Dear", "template": "ui/price" }] },
                { "template": "ui/bar", "value": 0.6, "raw": "6 / 10" }] },
              { "template": "ui/panel", "grow": 1, "gap": 14, "children": [
                { "template": "ui/bubble", "raw": "Bring me 3 <sprite name=bean> and I make <color=violet>soup</color>.", "at": [0, 10] },
                { "template": "ui/tabs", "children": [{ "template": "ui/tab", "raw": "Low", "on": true }, { "name": "High", "template": "ui/tab", "raw": "High" }] },
                { "template": "ui/toggle", "icon": "music", "raw": "Music", "on": true },
                { "name": "Sound", "template": "ui/toggle", "icon": "sound", "raw": "Sound" },
                { "template": "ui/slider", "value": 0.4 },
                { "template": "ui/note", "raw": "Said by the way." }] }] }]
            """);
        // Shows a price that can't be paid, a look the template doesn't set.
        Find<PriceTag>(screen, "Dear").Show(Content.Load<Sprite>("ui/sprites/blue_coin"), 1200, payable: false);
        Picture("at rest");

        Player.Click("High");
        Player.Click("Sound");
        Player.Click("Buy");
        CounterPill coins = Find<CounterPill>(screen, "Savings");
        coins.Receive(250, Find<Button>(screen, "Buy").Transform);
        Player.Wait(0.45f);
        // After 0.45 seconds the coins are still on their way, and the counter must not run ahead
        // of them. A second later it reads 250 and no flying reward is left.
        Assert.Equal(0, coins.Number.Shown);
        Picture("a reward in flight");

        Player.Wait(1f);
        Assert.Equal("250", Player.Read("Savings/Number"));
        Assert.Empty(Sight.Named("flying-reward"));
        // Escape must close the screen, for which the template names "PopSelf".
        Player.Press(Key.Escape);
        Assert.False(screen.OnStack);
    }

    [Journey(EnglishOnly = true)]
    public void Lists()
    {
        string[] icons = ["coin", "blue_coin", "heart", "token", "gift", "hat", "crown", "trophy", "rocket", "clock", "bean", "star"];
        // Each tile is named after its icon, so that a test can reach it by a path such as
        // "Shelf/star". The doubled braces mark what is filled in and leave the single ones to the
        // JSON.
        string tiles = string.Join(",", icons.Select(icon => $$"""
            { "name": "{{icon}}", "template": "ui/tile", "icon": "{{icon}}", "raw": "{{icon}}", "click": "Buy", "children": [{ "template": "ui/price", "raw": "40" }] }
            """));
        Showroom popup = Open($$"""
            "template": "ui/popup", "raw": "Lists", "close": "PopSelf", "size": [1160, 640], "tall": { "size": [640, 1080] },
            "content": [{ "template": "ui/split", "grow": 1, "children": [
              { "name": "Shelf", "template": "ui/scroll", "grow": 3, "children": [{ "template": "ui/grid", "children": [{{tiles}}] }] },
              { "template": "ui/column", "grow": 2, "children": [
                { "name": "Pages", "template": "ui/pages", "page": 220, "neighbours": 0.7, "children": [
                  { "template": "ui/picture", "icon": "gift" },
                  { "template": "ui/picture", "icon": "trophy" },
                  { "template": "ui/picture", "children": [
                    { "template": "themes/mossbell/scenery/toadstools", "position": [0, -10, 0], "scale": 14 }] }] },
                { "template": "ui/page-dots", "list": "#Pages" }] }] }]
            """);
        Picture("as it opens");

        // The star is the last of twelve tiles and starts outside the visible part of the shelf.
        Assert.False(Player.CanClick("Shelf/star"));
        // The drag begins on a tile that would buy if clicked.
        Player.Drag("Shelf/coin", new Vector2(0f, 0.15f));
        Player.Press(Key.Right);
        Player.Wait(1f);
        Picture("dragged and turned");
        // Nothing may have been bought by the drag, while the Right key must have turned the pages
        // from 0 to 1.
        Assert.Equal((0, 1), (popup.Bought, Find<PageList>(popup, "Pages").Page));

        Player.Scroll(-20f, "Shelf");
        Player.Click("Shelf/star");
        Assert.Equal(1, popup.Bought);
    }

    [Fact]
    public void AControlThatSpendsRestsAfterItHasActedAndAfterItsPanelHasComeToTheTop()
    {
        Showroom popup = Open("""
            "template": "ui/popup", "content": [{ "name": "Buy", "template": "ui/price-button", "click": "Buy" }]
            """);
        // With game time stopped, the rest must still run out, so it can't be counted in scaled
        // time.
        Time.Scale = 0f;
        // The second click, 0.3 seconds after the first, falls within the rest and is ignored, so
        // Bought is 1.
        Player.DoubleClicksAfter = 0.3f;
        Player.Click("Buy");
        Assert.Equal(1, popup.Bought);

        // At 0.45 seconds both clicks count and Bought goes from 1 to 3. The two cases together
        // place the length of the rest between 0.3 and 0.45 seconds.
        Player.DoubleClicksAfter = 0.45f;
        Player.Click("Buy");
        Assert.Equal(3, popup.Bought);

        Player.DoubleClicksAfter = null;
        // Another panel covers the popup and is closed again, which brings the popup back to the
        // top and starts a new rest.
        Player.Open<RateMePopup>();
        Player.Wait(1f);
        Player.Press(Key.Escape);
        // Clicks the place where Buy lies, straight after the popup has returned. This must buy
        // nothing; the same click 0.4 seconds later takes Bought from 3 to 4.
        Player.ClickAt(0.5f, 0.47f);
        Assert.Equal(3, popup.Bought);
        Player.Wait(0.4f);
        Player.ClickAt(0.5f, 0.47f);
        Assert.Equal(4, popup.Bought);
    }

    [Fact]
    public void AButtonSwellsUnderThePointerDipsAtThePressAndComesToRest()
    {
        Showroom popup = Open("""
            "template": "ui/popup", "content": [{ "name": "Buy", "template": "ui/button" }]
            """);
        Transform button = Find<Button>(popup, "Buy").Transform;
        Player.Hover("Buy");
        Player.Wait(0.5f);
        Assert.Equal(1.05f, button.LocalScale.X, 0.01f);

        // The press lands while the pointer still hovers, so the dip to 0.92 must win over the
        // swell to 1.05.
        InputFeed.PointerDown(Input.MousePointer, Canvas.PixelsOf(button).Centre);
        Player.Wait(0.5f);
        Assert.Equal(0.92f, button.LocalScale.X, 0.01f);

        // The release is away from the button, so no hover is left to hold it at 1.05. It must end
        // at exactly one, without a tolerance.
        InputFeed.PointerUp(Input.MousePointer, Vector2.Zero);
        Player.Wait(1.5f);
        Assert.Equal(Vector3.One, button.LocalScale);
    }

    /// <summary>
    /// The name must occur in the panel's template, on an object that carries a T.
    /// </summary>
    private static T Find<T>(UIPanel panel, string name)
        where T : Component => panel.Transform.FindInChildren(name)!.GetComponent<T>()!;

    /// <summary>
    /// Takes the inside of a JSON object without its outer braces, because the Showroom component
    /// is put in front of it. The file has to be added before the panel is opened, and a second
    /// call in the same test would write to the same path.
    /// </summary>
    private Showroom Open(string template)
    {
        AddFile("ui/panels/Showroom.object", $$"""{ "components": { "Showroom": {} }, {{template}} }""");
        return Player.Open<Showroom>();
    }

    private sealed class Showroom : UIPanel
    {
        public int Bought { get; private set; }

        /// <summary>
        /// Private, but the attribute lets a template reach it by name through "click".
        /// </summary>
        [Callable]
        private void Buy() => Bought++;
    }
}
