/*
 * Measures what the canvases hold and describes each fault in a line of text, so an empty result
 * means that nothing was noticed. Problems joins three queries: one judges each visible item by
 * itself, one compares the children of a layout with its room, and one compares cards with the
 * cards and controls drawn over them. Differences up to Slack are forgiven throughout.
 */
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>What can be told about the screen without looking at it.</summary>
public static partial class ScreenCheck
{
    /// <summary>Pixels that may be lost to rounding.</summary>
    private const float Slack = 1f;

    /// <summary>Texts that are missing or do not fit, controls outside the window, overfull rows and cards half covered: one line for each.</summary>
    public static IEnumerable<string> Problems() => [.. ProblemsOfItems(), .. Overflows(), .. Overlaps()];

    private static IEnumerable<string> ProblemsOfItems() =>
        from item in Sight.Items()
        where Sight.Shows(item)
        let problem = item.Source is Label label ? ProblemOf(label, item) : ProblemOfControl(item)
        where problem != null
        select $"{item.Source.SceneObject.Path} {problem}";

    /// <summary>
    /// A child fits if the part of its slot inside the room is as large as the child. If it is 120
    /// wide and only 100 of its slot lie inside, the distance is 20 and it is reported. Scroll
    /// areas are left out, as their content may be larger than they are. Floating, inactive and
    /// empty children don't count either.
    /// </summary>
    private static IEnumerable<string> Overflows()
    {
        List<Layout> layouts = [];
        SceneObject.FindAll(layouts);
        return
            from layout in layouts
            where layout is { IsActiveAndEnabled: true } and not ScrollArea
            let room = Canvas.AreaOf(layout.Transform)
            from child in layout.Transform.Children.ToArray().Select(child => child.GetComponent<RectTransform>())
            where child is { Floats: false, SceneObject.ActiveSelf: true }
            let size = child.Area.Size
            where Vector2.Distance(room.Intersection(child.Slot).Size, size) > Slack && size is { X: > 0f, Y: > 0f }
            select $"{child.SceneObject.Path} sticks out of the {room.Width:0} x {room.Height:0} units of its parent.";
    }

    /// <summary>A card of a panel and another card or control. One may lie on the other or hide it, and whatever is dimmed may be covered.</summary>
    private static IEnumerable<string> Overlaps()
    {
        List<CanvasItem> items = [.. Sight.Items().Where(Sight.Shows)];
        var window = new Rect(0f, 0f, Screen.Width, Screen.Height);
        // Items come lowest first, so this finds the topmost graphic that takes presses and fills
        // the window. Everything up to it counts as dimmed. Without one the index is -1, and
        // nothing is skipped below.
        int dimmed = items.FindLastIndex(item => item.Source is Graphic { RaycastTarget: true } && Contains(item.Pixels, window));
        // The drawing order is kept, so in each pair the later face lies above the earlier one.
        CanvasItem[] faces = [.. items.Skip(dimmed + 1).Where(item => item.Source is CanvasImage && (IsCard(item) || item.Source.GetComponent<Control>() != null))];
        return
            from face in faces.Index()
            from upper in faces[(face.Index + 1)..]
            let lower = face.Item
            where (IsCard(lower) || IsCard(upper)) && !upper.Source.Transform.IsChildOf(lower.Source.Transform)
            where upper.Source.GetComponentInParent<UIPanel>() == lower.Source.GetComponentInParent<UIPanel>()
            let shared = lower.Pixels.Intersection(upper.Pixels)
            where shared.Width > Slack && shared.Height > Slack && !Contains(lower.Pixels, upper.Pixels) && !Contains(upper.Pixels, lower.Pixels)
            select $"{upper.Source.SceneObject.Path} covers {shared.Width:0} x {shared.Height:0} pixels of {lower.Source.SceneObject.Path}.";

        // A card is known only by the name of its sprite. If that name changed, the query would
        // find no pairs at all.
        static bool IsCard(CanvasItem item) => item.Source is CanvasImage { Sprite.Name: "panel" };

        static bool Contains(Rect whole, Rect part) => Vector2.Distance(whole.Intersection(part).Size, part.Size) <= Slack;
    }

    private static string? ProblemOf(Label label, CanvasItem item)
    {
        // Comes before the measuring, because a placeholder is wrong even where it fits. The first
        // problem found is the only one told of a label.
        if (Unfinished().IsMatch(label.Text))
        {
            return $"reads \"{label.Text}\".";
        }

        TextLayout layout = label.LayOut(item.Area);
        if (!layout.Fits)
        {
            return $"has {item.Area.Width:0} x {item.Area.Height:0} units for \"{label.Text}\", which needs {layout.Extent.X:0} x {layout.Extent.Y:0}.";
        }

        foreach (Letter letter in layout.Letters)
        {
            // Pictures and white space need no glyph from the font.
            if (letter.Picture != null || char.IsWhiteSpace(letter.Character))
            {
                continue;
            }

            if (!Font.Has(letter.Character))
            {
                return $"shows '{letter.Character}', which the font lacks.";
            }

            // The box is as wide as the letter's advance and as tall as a capital, so strokes
            // beyond it are not checked.
            if (LeavesWindow(item, new Rect(letter.Pen.X, letter.Pen.Y, letter.Advance * layout.Size, Font.CapHeight * layout.Size)))
            {
                return $"is cut off by the window's edge: \"{label.Text}\".";
            }
        }

        return null;
    }

    private static string? ProblemOfControl(CanvasItem item) =>
        item.Source is Graphic { RaycastTarget: true } && item.Source.GetComponentInParent<Control>() != null && LeavesWindow(item, item.Area)
            ? "reaches out of the window."
            : null;

    /// <summary>What a scroll view hides is hidden on purpose.</summary>
    private static bool LeavesWindow(CanvasItem item, Rect area)
    {
        Rect pixels = area.Transformed(item.ToScreen);
        // Without a clip the pixels stay as they are. What is clipped away entirely has no width
        // or height left and passes. In a window 1280 wide, a right edge at 1281 still passes and
        // one at 1282 does not.
        pixels = item.Clip?.Intersection(pixels) ?? pixels;
        return pixels is { Width: > 0f, Height: > 0f }
            && (pixels.X < -Slack || pixels.Y < -Slack || pixels.Max.X > Screen.Width + Slack || pixels.Max.Y > Screen.Height + Slack);
    }

    /// <summary>
    /// The last alternative finds format slots that were never filled, such as "{0}" or "{1:0.0}",
    /// but not braces around a word.
    /// </summary>
    [GeneratedRegex(@"MISSING TEXT|TEXT IS NULL|\*missing\*|\{\d+[^}]*\}")]
    private static partial Regex Unfinished();
}
