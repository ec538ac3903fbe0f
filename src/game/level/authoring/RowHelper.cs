namespace Zimbler.Level;

/// <summary>Sorts loose objects into the rows that they stand in, so that they are switched off with those.</summary>
public static class RowHelper
{
    /// <summary>These travel further than their row stays on.</summary>
    private static readonly string[] s_Wanderers = ["Boulder.1.obstacle", "Wildlife_Outdoor_Animal.1.deco", "Indoor_MovingBlock_72m.1.obstacle"];

    public static void MoveRootObjectsToRows()
    {
        List<ObjectReference> placeholders = [];
        SceneObject.FindAll(placeholders);
        foreach (ObjectReference placeholder in placeholders)
        {
            string name = placeholder.ReferencedTypeName;
            string? container = name.Contains(".deco") ? "Decorations" : name.Contains(".obstacle") && !s_Wanderers.Any(name.Contains) ? "Obstacles" : null;
            if (container != null && placeholder.GetComponent<DoNotOptimise>() == null)
            {
                MoveObjectIntoNearestRow(placeholder.Transform, container);
                placeholder.Name = name;
            }
        }
    }

    /// <summary>Without a row there, the object stays where it is.</summary>
    public static void MoveObjectIntoNearestRow(Transform loose, string containerName)
    {
        BaseRow? row = GetRowAtPosition(RowData.IndexAt(loose.Position.Z) * RowData.Depth, loose.Position.Y)?.FirstOrDefault();
        if ((row is TemplateRow ? row.GetComponentInParent<TemplateReference>() : row) is not { } owner)
        {
            return;
        }

        Transform? container = owner.Transform.Find(containerName);
        if (container == null)
        {
            container = new SceneObject(containerName).Transform;
            Generic.ObjectAttach(container, owner.Transform);
        }

        loose.SetParent(container);
    }

    /// <summary>The rows of all ways at exactly that distance, whatever their height. Nothing without a track.</summary>
    public static BaseRow[]? GetRowAtPosition(float depth, float height)
    {
        List<BaseRow> rows = [];
        SceneObject.FindAll(rows);
        return GeneratedTrackManager.Instance == null ? null : [.. rows.Where(row => row is ManualRow or TemplateRow && row.Transform.Position.Z == depth)];
    }
}
