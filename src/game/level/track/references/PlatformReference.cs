/*
 * Fills a placeholder with a platform while the scene is prepared, picking variants by the
 * placeholder's position. CreateReferencedObject finds the record, InstantiatePlatform makes the
 * top, and UpdateCentreSection builds the column if the record is a collapser. The column's pieces
 * are kept in fields, so a later call to UpdateCentreSection only adds or removes the difference
 * and then places them all again.
 */
namespace Zimbler.Level;

/// <summary>The placeholder of a platform. It tags itself, which is how a landing finds the platform's record.</summary>
public sealed class PlatformReference : ObjectReference
{
    public const string Tag = "PlatformReference";

    public FloatRange m_XRange;

    /// <summary>How far the ground that a collapser stands on lies below the level's root.</summary>
    public float m_CollapserGroundOffset;

    [Authored]
    private List<SceneObject?> m_MiddlePieces = [];

    [Authored]
    private SceneObject? m_BasePiece;

    public FloatRange XRange => m_XRange;

    public override PlatformDetails? GetObjectDetails(bool forceName) => Resolve<PlatformDetails>(forceName);

    public override void CreateReferencedObject()
    {
        if (!NamesRecord)
        {
            return;
        }

        // Set before the record is looked up, so a placeholder whose record is unknown is tagged
        // too.
        SceneObject.Tag = Tag;
        if (Details is not PlatformDetails details)
        {
            Logger.Error($"Cannot find PlatformReference - {m_ReferencedTypeName} {Whereabouts}", this);
        }
        else if (m_ObjectInstance == null)
        {
            InstantiatePlatform(details);
        }
    }

    public void InstantiatePlatform(PlatformDetails details)
    {
        // Any of these components means that the platform may move, so CreatePiece clears the
        // static flag on its pieces and their children.
        bool movable = GetComponent<PlatformMovmentBase>() != null || GetComponent<RemovalRule>() != null
            || GetComponent<FollowReference>() != null;
        // The draw of -1 keeps this choice of a list apart from the later choice of a template,
        // which draws with the list's index.
        int list = details.m_Collapser ? 0 : Choose(details.m_PlatformTemplateList.Length, draw: -1);
        m_ObjectInstance = CreatePiece(details, list, movable) ?? CreateStandIn();
        UpdateCentreSection(movable);
    }

    /// <summary>Makes a collapser's column as long as the way to the ground.</summary>
    public void UpdateCentreSection(bool movable)
    {
        LevelDataBase? root = LevelHelpers.GetLevelDataBase();
        if (Details is not PlatformDetails { m_Collapser: true } details || root == null)
        {
            return;
        }

        float height = m_CollapserGroundOffset + (Transform.Position.Y - root.Transform.Position.Y);
        int baseList = details.m_PlatformTemplateList.Length - 1;
        if (height < details.m_BaseHeight)
        {
            Remove(m_BasePiece);
            m_BasePiece = null;
        }
        else if (m_BasePiece == null)
        {
            m_BasePiece = CreatePiece(details, baseList, movable);
        }

        // A piece height of 0 would divide by zero, so it gives no middle pieces. With height 13,
        // piece height 4 and four lists, 13 / 4 gives 3, capped at the 2 middle lists. They go to
        // depths 4 and 8, and the base to min(13, 12) = 12.
        int wanted = details.m_PieceHeight == 0 ? 0 : Math.Max(Math.Min((int)height / details.m_PieceHeight, baseList - 1), 0);
        while (m_MiddlePieces.Count < wanted)
        {
            // List 0 is the top, hence the + 1. A null piece is stored as well, which keeps entry
            // i matched to list i + 1 and lets the loop end.
            m_MiddlePieces.Add(CreatePiece(details, m_MiddlePieces.Count + 1, movable));
        }

        while (m_MiddlePieces.Count > wanted)
        {
            Remove(m_MiddlePieces[^1]);
            m_MiddlePieces.RemoveAt(m_MiddlePieces.Count - 1);
        }

        for (int i = 0; i < m_MiddlePieces.Count; i++)
        {
            Lower(m_MiddlePieces[i], (i + 1) * details.m_PieceHeight);
        }

        Lower(m_BasePiece, Math.Min(height, details.m_PieceHeight * baseList));
    }

    private static void Remove(SceneObject? piece)
    {
        if (piece != null)
        {
            piece.Destroy();
        }
    }

    private static void Lower(SceneObject? piece, float depth)
    {
        if (piece != null)
        {
            piece.Transform.LocalPosition = piece.Transform.LocalPosition.WithY(-depth);
        }
    }

    private SceneObject? CreatePiece(PlatformDetails details, int list, bool movable)
    {
        PlatformDetails.TemplateList? templates = details.m_PlatformTemplateList.ElementAtOrDefault(list);
        SceneObject? piece = CreateTemplateInstance(templates?.FetchIndex(Choose(templates.Length, draw: list)));
        if (piece != null && movable)
        {
            piece.ChangeStaticFlag(false, changeChildren: true);
        }

        return piece;
    }

    // A renderer without a mesh is a loud square: it shows where the platform should be.
    private SceneObject CreateStandIn()
    {
        var standIn = new SceneObject($"Missing {m_ReferencedTypeName}");
        standIn.AddComponent<Renderer>();
        AttachChild(standIn.Transform);
        standIn.Transform.LocalScale = new Vector3(4);
        return standIn;
    }

    // The place decides, not the dice: a level that is loaded again after a fall must be the same level.
    private int Choose(int count, int draw)
    {
        Vector3 place = Transform.Position;
        // Y is left out, so raising a platform keeps its variants. The cap holds the index below
        // count; a count of 0 makes it negative, and the lookups answer that with null.
        return Math.Min(QzRandom.RandomRange(Maths.RoundToInt(place.X), Maths.RoundToInt(place.Z), draw, 0, count), count - 1);
    }
}
