/*
 * Decorate goes through the course's scenery stretches in order and has a Scatter of its own fill
 * each one. They share one TakenRoom, so pieces of earlier stretches keep later ones out of their
 * place. Fill cuts the track into evenly spaced slots and lets TryPlace draw a spot, an item and a
 * pose for each until the room is free. A draw depends on the slot, its number within the slot and
 * the seed, so adding, removing or moving a call of Draw changes what follows it in every slot.
 */
namespace Zimbler.Level;

/// <summary>
/// Fills one stretch of a band with scenery. Every draw follows from the level's name, the band and the distance along the
/// track, so a level looks the same at every load, and a change to one row leaves the far ones alone.
/// </summary>
internal sealed class Scatter(Course course, SceneryStretch stretch, TakenRoom room)
{
    private const int Tries = 14;

    /// <summary>The cameras of the start and the finish look beyond the rows.</summary>
    private const int RowsBeyondTheEnds = 2;

    private readonly SceneryBand m_Band = stretch.Band;
    private readonly AutoDecorationPalette m_Palette = course.Vocabulary.GetPalette(stretch.Band.Palette);
    /// <summary>
    /// Folds the letters into the settings' seed, so the same names give the same number in every
    /// run, which string.GetHashCode does not promise. From seed 0, "ab" gives 97 * 31 + 98 = 3105.
    /// </summary>
    private readonly int m_Seed = $"{course.Name} {stretch.Token.Name}".Aggregate(course.Settings.Seed, (hash, letter) => hash * 31 + letter);
    private readonly List<AutoDecorationItem> m_Placed = [];
    private int m_Slot;
    private int m_Draws;

    public static void Decorate(Course course)
    {
        var room = new TakenRoom(course);
        // Index comes before Where because Skip below counts in the unfiltered list.
        foreach ((int index, SceneryStretch stretch) in course.Scenery.Index().Where(each => each.Item.Band.Palette != SceneryBand.None))
        {
            // A later stretch of the same name ends this one even if its palette is None; with no
            // such stretch it runs to the last row.
            int end = course.Scenery.Skip(index + 1).FirstOrDefault(next => next.Token.Name == stretch.Token.Name)?.FirstRow ?? course.Rows.Count;
            course.Guard(stretch.Token, () => new Scatter(course, stretch, room).Fill(end));
        }
    }

    private void Fill(int endRow)
    {
        // TryPlace casts the record of whatever item it draws to ObjectDetails without a test, so
        // all items are checked here first.
        AutoDecorationItem? unknown = m_Palette.m_Items.Find(item => course.Vocabulary.FindRecord(item) is not ObjectDetails);
        ContentException.Unless(unknown == null, $"the theme has no scenery '{unknown?.m_ReferencedTypeName}', which {m_Palette.Path} names");
        if (endRow <= stretch.FirstRow)
        {
            return;
        }

        foreach (List<CourseRow> ways in course.Rows[stretch.FirstRow..endRow])
        {
            ways[0].AddComponent(nameof(ManualRow), new() { [nameof(ManualRow.m_Palettes) + '+'] = m_Palette.Path });
        }

        float perRow = m_Palette.m_Density * m_Band.Density * RowData.Depth;
        int first = stretch.FirstRow == 0 ? -RowsBeyondTheEnds : stretch.FirstRow;
        int end = endRow == course.Rows.Count ? endRow + RowsBeyondTheEnds : endRow;
        // Slots count from the start of the track, not of the stretch, so moving the first row
        // leaves the other slots where they were. With half a piece per row, rows -2 to 10 hold
        // slots -1 to 4. A density of 0 gives no slots, and the spacing is never divided by it.
        for (m_Slot = (int)MathF.Ceiling(first * perRow); m_Slot < end * perRow; m_Slot++)
        {
            // Starting again at 0 keeps the number of tries in one slot from changing the next.
            m_Draws = 0;
            // Sides alternate by slot, and a draw below a quarter of Disorder swaps them: never at
            // 0. The first half of the tries keeps to this side, the rest go to the other.
            float side = (m_Slot + m_Seed) % 2 == 0 ^ Draw() < m_Band.Disorder / 4 ? 1 : -1;
            for (int attempt = 0; attempt < Tries && !TryPlace(attempt < Tries / 2 ? side : -side, RowData.Depth / perRow); attempt++)
            {
            }
        }
    }

    private bool TryPlace(float side, float spacing)
    {
        float z = (m_Slot + (Draw() - 0.5f) * m_Band.Disorder) * spacing, outwards = Draw();
        CourseRow row = course.RowAt(z + RowData.Depth / 2);
        if (Choose(outwards) is not { } item)
        {
            return false;
        }

        var record = (ObjectDetails)course.Vocabulary.FindRecord(item)!;
        // Multiplying by the side makes the outermost platform the greatest value on either side:
        // X of -3 and 2 give 3 on side -1. A row without platforms counts from the middle.
        float edge = course.Rows[row.Index].SelectMany(way => way.Platforms).Max(platform => (float?)platform.Place.X * side) ?? 0;
        var offset = new Vector3(side * (edge + m_Band.Across.Lerp(outwards)), m_Band.Height.Lerp(Draw()), z - row.Place.Z);
        float turn = Maths.Lerp(record.m_Rotation.Min, record.m_Rotation.Max, Draw()), scale = record.m_Scale.Lerp(Draw()) * m_Band.Scale.Lerp(Draw());
        turn = record.m_RotationStep > 0 ? MathF.Round(turn / record.m_RotationStep) * record.m_RotationStep : turn;
        // This pose must match the offset, rotation and scale given to the piece below, since the
        // room is tested and taken with it.
        Matrix4x4 pose = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn * Maths.Deg2Rad) * Matrix4x4.CreateTranslation(row.Place + offset);
        if (!room.TryTake(record.m_ObjectTemplate, pose))
        {
            return false;
        }

        Thing piece = course.Add("", record, stretch.Token, row);
        piece.Offset = offset;
        piece.Changes.Add(new() { ["rotation"] = CourseWriter.Numbers(Vector3.UnitY * turn), ["scale"] = scale });
        m_Placed.Add(item);
        return true;
    }

    // What stood last is left out, as far as the palette allows: neither neighbours nor opposites are alike.
    private AutoDecorationItem? Choose(float outwards)
    {
        List<AutoDecorationItem> allowed = m_Palette.m_Items.FindAll(item => item.m_Threshold <= outwards && item.m_Weight > 0);
        // At most half of the allowed items are left out, so one always remains: none of 1, two of
        // 4, three of 6 or more.
        return AutoDecorationPalette.Pick([.. allowed.Except(m_Placed.TakeLast(Math.Min(allowed.Count / 2, 3)))], Draw());
    }

    private float Draw() => QzRandom.RandomRange(m_Slot, m_Draws++, m_Seed, 0f, 1f);
}
