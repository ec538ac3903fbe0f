namespace Zimbler.Level;

/// <summary>Lends out the splats of paint shots and paint platforms.</summary>
public sealed class PaintManager : SplatterPool<PaintManager>
{
    private const float LeftBehind = 2 * RowData.Depth;

    private readonly List<PaintHandler> m_ActivePaintSplats = new(32);

    /// <summary>Those that are shown, oldest first.</summary>
    public IReadOnlyList<PaintHandler> ActivePaintSplats => m_ActivePaintSplats;

    /// <summary>A splat in that colour, if one is free. The caller places it and switches it on.</summary>
    public AssetToken? PaintSplat(Colour colour)
    {
        if (TakeObject() is not { AssetTransform: { } splat } token)
        {
            return null;
        }

        if (splat.Find(Splatter) is not { } splatter || splat.GetComponent<PaintHandler>() is not { } paint)
        {
            ReturnObject(token);
            return null;
        }

        SetParticleColors(token, colour);
        paint.SetColour(colour);
        splat.LocalScale = new Vector3(Chance.Range(1.5f, 3f));
        splatter.LocalScale = new Vector3(3, 3, 2);
        return token;
    }

    public void AddActivePaintSplatter(PaintHandler? splat)
    {
        if (splat != null)
        {
            m_ActivePaintSplats.Add(splat);
        }
    }

    public void RemoveActivePaintSplatter(PaintHandler? splat) => m_ActivePaintSplats.Remove(splat!);

    /// <summary>Lets later splats be drawn over earlier ones. Only the camera of the game counts.</summary>
    public void ConfigureActivePaintSplatters(Camera camera)
    {
        for (int i = 0; camera == Camera.Main && i < m_ActivePaintSplats.Count; i++)
        {
            m_ActivePaintSplats[i].SetPaintRenderOffset(i);
        }
    }

    protected override AssetToken? TakeSplatter(Colour colour) => PaintSplat(colour);

    // Scattered splats belong to no row that would switch them off; a few platforms would use them all up.
    protected override void OnFrame()
    {
        base.OnFrame();
        foreach (PaintHandler splat in m_ActivePaintSplats)
        {
            if (PlayerController.Instance != null && splat.Transform.Position.Z < PlayerController.Instance.CurrentPlayerPosition.Z - LeftBehind)
            {
                ReturnObjectDelay(splat.SceneObject);
            }
        }
    }
}
