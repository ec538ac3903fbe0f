/*
 * Ties one scene, known by its GUID, to a place in a sector. Facts about the scene are looked up
 * in LevelMetaTable at each read, and progress comes from a LevelUserData record. SolarSystem.Link
 * has to set the parent first, since position, neighbours and record depend on it.
 */
namespace Zimbler.Data;

/// <summary>A level's place in the galaxy. Its neighbours are found across sectors, but never across planets.</summary>
[JsonVersion("LevelField.v1")]
public sealed partial class LevelField(string? sceneGuid) : NavLeaf<LevelField, Sector>, IValidatable
{
    [Authored, NotNull, StringLength(32), StringMatch("^[a-z0-9]+$")] private string? m_SceneGuid = sceneGuid;

    public LevelField()
        : this(null)
    {
    }

    public Sector Sector => Parent;

    public string Guid => m_SceneGuid ?? "";

    public LevelMeta? Meta => LevelMetaTable.SceneMeta(m_SceneGuid);

    public string? Path => LevelMetaTable.ScenePath(m_SceneGuid);

    public int ZimbleBeansInLevel => Meta?.ZimbleBeanInLevel ?? 0;

    public int SecretRoutesInLevel => Meta?.SecretRoutesInLevel ?? 0;

    /// <summary>The position among all levels of the planet.</summary>
    public int LevelIndex => Sector.Planet.TakeWhile(sector => sector != Sector).Sum(sector => sector.Length) + Index;

    public bool IsFirstInSector => base.IsFirst;

    public bool IsLastInSector => base.IsLast;

    public override bool IsFirst => IsFirstInSector && Sector.IsFirst;

    public override bool IsLast => IsLastInSector && Sector.IsLast;

    /// <summary>
    /// The last level of a sector leads on to the first of the next sector. If that sector is empty
    /// the result is null; the search does not skip ahead.
    /// </summary>
    public override LevelField? Next => base.Next ?? Sector?.Next?.FirstOrDefault();

    public override LevelField? Prev => base.Prev ?? Sector?.Prev?.LastOrDefault();

    /// <summary>
    /// A level with no predecessor is not locked. Saga mode plays no part here, nor does the lock
    /// of the sector itself.
    /// </summary>
    public bool LevelLocked => Prev is { PersistentData.LevelPlayed: false };

    public LevelUserData PersistentData => LevelUserData.Factory(this);

    /// <summary>A level that is not shipped has no scene to check.</summary>
    public void Validate(ValidationResultBuilder result)
    {
        // Only the first failed test is reported. A level that is not shipped still needs its
        // table entry, path and metadata; it skips just the metadata's own check.
        if (!LevelMetaTable.SceneExists(m_SceneGuid))
        {
            result.LogError("Scene does not exist in the level meta table.");
        }
        else if (string.IsNullOrEmpty(Path))
        {
            result.LogError("Cannot find asset path for this scene.");
        }
        else if (Meta is not { } meta)
        {
            result.LogError("No meta data exists for this scene.");
        }
        else if (meta.IsShipped)
        {
            meta.Validate(result);
        }
    }

    public override string ToString() => Meta?.Name ?? "(Unnamed)";
}
