namespace Desktop;

/// <summary>What one graphic looked like when it was last shaped, and how far it has changed since.</summary>
internal sealed class GraphicPrint(Graphic graphic)
{
    private const float LeastScale = 0.5f;
    private const float MostScale = 1.5f;

    /// <summary>The driver would have to ask the system for the memory of more, which takes its time to hand that over.</summary>
    private const float MostPixels = 500_000f;

    /// <summary>Of plain sheets and blurs, which may be less sharp.</summary>
    private const float MostSheetPixels = 250_000f;

    private Matrix3x2 m_ToPixels;
    private Matrix3x2 m_KeptToPixels;
    private Matrix3x2 m_FromPicture;
    private GraphicLook m_KeptLook;
    private float m_NowAlpha;
    private float m_Scale;

    public Graphic Graphic => graphic;

    /// <summary>Where its picture lies, once there is one.</summary>
    public PrintSheet.Place? Place { get; private set; }

    public GraphicLook Look { get; private set; }

    /// <summary>The opacity in the picture.</summary>
    public float Alpha { get; private set; }

    /// <summary>Not where it is kept smaller than it is.</summary>
    public bool IsFullSize => m_Scale == 1f;

    /// <summary>What is left of that now.</summary>
    public float Fade => m_NowAlpha / Alpha;

    public int LookSince { get; private set; }

    /// <summary>When it last moved or faded.</summary>
    public int PoseSince { get; private set; }

    public int LastSeen { get; private set; }

    /// <summary>Whether it may be a little less sharp: a picture larger than the window, a plain sheet, or a blur on one.</summary>
    private bool IsSoft => graphic is CanvasImage image
        && (image.Sprite == null || image.Sprite.IsIcon || Array.TrueForAll(image.Sprite.DrawnLayers, layer => layer.IsPlainBox || layer.Blur > 100f));

    /// <summary>Such sheets are drawn as fast as a copy.</summary>
    private bool IsPlain => graphic is CanvasImage { Sprite: null or { DrawnLayers: [{ IsPlainBox: true }] } };

    /// <summary>Whether it would be the same if it were made now, pixel by pixel.</summary>
    public bool FitsExactly
    {
        get
        {
            Matrix3x2 change = m_ToPixels - m_KeptToPixels;
            return m_NowAlpha == Alpha && change.X.LengthSquared() + change.Y.LengthSquared() < 1e-10f && IsWhole(change.M31) && IsWhole(change.M32);
        }
    }

    /// <summary>The upright box that it touches on the screen.</summary>
    public Rect Reach
    {
        get
        {
            Rect reach = graphic is Label label ? TextDrawer.ReachOf(label, Look.Area) : SpriteDrawer.ReachOf(((CanvasImage)graphic).Sprite, Look.Area, m_ToPixels);
            return reach.Transformed(m_ToPixels);
        }
    }

    /// <summary>Whether the picture can stand for the graphic, at least while that moves.</summary>
    public bool Fits(bool still) => Look == m_KeptLook && (m_NowAlpha == Alpha || Alpha == 1f) && (!still || IsFullSize || IsSoft)
        && Quads.PixelsPerUnit(m_ToPixels) / Quads.PixelsPerUnit(m_KeptToPixels) is > LeastScale and < MostScale;

    /// <summary>How large a picture would be beside the graphic. 0: there is none that would do.</summary>
    public float ScaleFor(bool still)
    {
        Vector2 size = Reach.Size;
        if (IsPlain && MathF.Max(size.X, size.Y) > PrintSheet.MostShared)
        {
            return 0f;
        }

        float most = IsSoft && graphic is CanvasImage { Sprite: not { IsIcon: true } } ? MostSheetPixels : MostPixels;
        float scale = MathF.Min(1f, MathF.Sqrt(most / (size.X * size.Y)));
        return scale == 1f || !still || IsSoft ? scale : 0f;
    }

    public void Follow(in GraphicLook look, in Matrix3x2 toPixels, float alpha, int frame)
    {
        LookSince = look == Look ? LookSince : frame;
        PoseSince = toPixels == m_ToPixels && alpha == m_NowAlpha ? PoseSince : frame;
        Look = look;
        m_ToPixels = toPixels;
        m_NowAlpha = alpha;
        LastSeen = frame;
    }

    /// <summary>Finds a place for what the graphic looks like now, and answers how to draw it there. What moves or fades is kept whole.</summary>
    public Matrix3x2 Keep(bool still, GraphicPrints prints)
    {
        Rect reach = Reach;
        var corner = new Vector2(MathF.Floor(reach.X), MathF.Floor(reach.Y));
        Vector2 size = Vector2.Max(reach.Max - corner, Vector2.One);
        m_Scale = ScaleFor(still);
        Place?.Free();
        Place = prints.FindPlace(((int)MathF.Ceiling(size.X * m_Scale), (int)MathF.Ceiling(size.Y * m_Scale)));
        Matrix3x2 toPicture = m_ToPixels * Matrix3x2.CreateTranslation(-corner) * Matrix3x2.CreateScale(m_Scale);
        Matrix3x2.Invert(toPicture, out m_FromPicture);
        (m_KeptLook, m_KeptToPixels, Alpha) = (Look, m_ToPixels, still ? m_NowAlpha : 1f);
        return toPicture;
    }

    /// <summary>From the picture to the screen.</summary>
    /// <param name="exact">Whether to land on whole pixels, so that nothing blurs.</param>
    public Matrix3x2 ToPixels(bool exact)
    {
        Matrix3x2 move = m_FromPicture * m_ToPixels;
        (move.M31, move.M32) = exact ? (MathF.Round(move.M31), MathF.Round(move.M32)) : (move.M31, move.M32);
        return move;
    }

    private static bool IsWhole(float pixels) => MathF.Abs(pixels - MathF.Round(pixels)) < 0.05f;
}
