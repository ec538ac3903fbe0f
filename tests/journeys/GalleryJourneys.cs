/*
 * Walks through the effects gallery page by page, once for pictures and once to check movement and
 * sound. Both tests hand their work to OnEveryPage, which loads the scene and turns the pages.
 * Look turns an exhibit's visible state into text, so movement shows as a difference between two
 * strings.
 */
namespace Tests;

public sealed class GalleryJourneys : WorldTest
{
    [Journey(EnglishOnly = true)]
    public void Pages() => OnEveryPage(gallery =>
    {
        Player.Wait(1.3f);
        Picture($"page {gallery.Page + 1}");
    });

    [Fact]
    public void WhatIsWrittenToMoveMovesAndEveryButtonSounds() => OnEveryPage(gallery =>
    {
        // The others move in their shaders or with the pointer.
        List<SceneObject> still = gallery.Exhibits.FindAll(exhibit => !IsButton(exhibit) && !Content.Files.Contains($"gallery/{exhibit.Name}.object"));
        Player.Wait(0.2f);
        Dictionary<SceneObject, string> before = still.ToDictionary(exhibit => exhibit, Look);
        // Gives the exhibits up to 80 steps of 0.05, four seconds in all, and drops each one from
        // the list at its first change. Whatever is left has not moved, and its name appears in
        // the failure.
        for (int frame = 0; frame < 80 && still.Count > 0; frame++)
        {
            Step(1, 0.05f);
            still.RemoveAll(exhibit => Look(exhibit) != before[exhibit]);
        }

        Assert.Empty(still.Select(exhibit => exhibit.Name));
        foreach (SceneObject button in gallery.Exhibits.Where(IsButton))
        {
            Run(3f, dt: 0.1f);
            var tape = new SoundTape();
            tape.Follow();
            // The tape listens after each step only while its own button sounds; left attached, it
            // would go on following during the later buttons.
            Stepped += tape.Follow;
            Player.Click(button);
            Player.Wait(0.3f);
            Stepped -= tape.Follow;
            float peak = Hearing.Left(tape.Frames).Peak();
            // The peak must be loud enough to hear and stay below full scale.
            Assert.True(peak is > 0.02f and < 1f, $"{button.Name} peaks at {peak}.");
        }
    });

    private static bool IsButton(SceneObject exhibit) => exhibit.GetComponent<Button>() != null;

    /// <summary>
    /// Only the listed kinds of component add to the text; others give an empty string, so a change
    /// in them alone doesn't count as movement.
    /// </summary>
    private static string Look(SceneObject exhibit)
    {
        List<Component> parts = [];
        exhibit.GetComponentsInChildren(parts);
        return string.Join(' ', parts.Select(part => part switch
        {
            Renderer renderer => $"{renderer.Transform.LocalToWorld}{renderer.Tint}",
            ParticleSystem particles => $"{particles.Count}",
            Label label => label.Text,
            CanvasImage image => $"{Canvas.PixelsOf(image.Transform)}{image.GetComponent<CanvasGroup>()?.Alpha}",
            _ => "",
        }));
    }

    private void OnEveryPage(Action<EffectsGallery> look)
    {
        LoadScene("Effects_Gallery");
        EffectsGallery gallery = SceneObject.FindFirst<EffectsGallery>()!;
        // Page is 0 at the start, so the test comes after the click: the walk ends when Next leads
        // from the last page back to 0.
        do
        {
            Step(3);
            look(gallery);
            Player.Click("Next");
        }
        while (gallery.Page > 0);
    }
}
