namespace Zimbler.Level;

/// <summary>Finds the level's root, and makes placeholders and their contents.</summary>
public static partial class LevelHelpers
{
    private static LevelDataBase? s_LevelDataBase;

    public enum ObjectType
    {
        Object,
        Collectable,
        Enemy,
        Platform,
    }

    /// <summary>Levels are written as text, so no scene is ever open for authoring.</summary>
    public static bool IsEditor => false;

    public static bool IsBuilding => false;

    /// <summary>Without a track it is always day.</summary>
    public static bool IsDay => GeneratedTrackManager.Instance == null || GeneratedTrackManager.Instance.Day;

    /// <summary>Whether the player has been through this level before.</summary>
    public static bool HasBeenPlayed => GeneratedTrackManager.Instance != null && GeneratedTrackManager.Instance.CurrentLevelField is { PersistentData.LevelPlayed: true };

    /// <summary>Draws by chance, but the same again after a fall.</summary>
    public static int Draw(int count) => GeneratedTrackManager.Instance == null ? Chance.Range(0, count) : GeneratedTrackManager.Instance.Draw(count);

    public static LevelRoot? GetLevelRoot() => GetLevelDataBase() as LevelRoot;

    public static LevelDataBase? GetLevelDataBase()
    {
        if (s_LevelDataBase == null)
        {
            SceneObject? root = SceneObject.Find(LevelDataBase.Path);
            s_LevelDataBase = root == null ? null : root.GetComponent<LevelDataBase>();
        }

        return s_LevelDataBase;
    }

    /// <summary>Nothing to do: the game never writes a scene back.</summary>
    public static void MarkSceneDirty()
    {
    }

    public static SceneObject CreateSceneObject(Transform? parent = null)
    {
        var created = new SceneObject("");
        if (parent != null)
        {
            created.Transform.SetParent(parent, keepWorldPose: true);
        }

        return created;
    }

    /// <summary>A new placeholder; it refers to nothing when the current themes lack the record.</summary>
    public static SceneObject CreateObjectReference(string objectName, string recordName, ObjectType kind, Transform? parent)
    {
        SceneObject created = CreateSceneObject();
        created.Name = objectName;
        ObjectReference reference = kind switch
        {
            ObjectType.Collectable => created.AddComponent<CollectableReference>(),
            ObjectType.Enemy => created.AddComponent<EnemyReference>(),
            ObjectType.Platform => created.AddComponent<PlatformReference>(),
            _ => created.AddComponent<ObjectReference>(),
        };
        if (ThemeManager.Instance.GetDetailDescriptorByName(recordName) is { } record)
        {
            reference.m_ReferencedTypeName = recordName;
            reference.ReferenceIdentifierAllPlatforms = record.IdentifierAllPlatforms;
        }

        if (parent != null)
        {
            Generic.ObjectAttach(created.Transform, parent);
        }

        return created;
    }

    public static SceneObject CreateObjectReference(string objectName, string recordName, Transform? parent) =>
        CreateObjectReference(objectName, recordName, ObjectType.Object, parent);

    public static SceneObject CreateCollectableReference(string objectName, string recordName, Transform? parent) =>
        CreateObjectReference(objectName, recordName, ObjectType.Collectable, parent);

    public static SceneObject CreateEnemyReference(string objectName, string recordName, Transform? parent) =>
        CreateObjectReference(objectName, recordName, ObjectType.Enemy, parent);

    public static SceneObject CreatePlatformReference(string objectName, string recordName, Transform? parent) =>
        CreateObjectReference(objectName, recordName, ObjectType.Platform, parent);

    /// <summary>Copies a template exactly onto its parent; it is already there when its own placeholders are filled.</summary>
    public static SceneObject? CopyBelow(SceneObject? template, Transform parent)
    {
        if (template == null)
        {
            return null;
        }

        SceneObject copy = template.Copy(parent.Position, parent.Rotation, parent);
        Generic.ObjectAttach(copy.Transform, parent);
        return copy;
    }

    internal static void MirrorX(Transform transform) => transform.LocalPosition *= new Vector3(-1, 1, 1);

    internal static void MirrorReferences(Transform parent)
    {
        var references = new List<ObjectReference>();
        parent.GetComponentsInChildren(references);
        references.ForEach(reference => MirrorX(reference.Transform));
    }
}
