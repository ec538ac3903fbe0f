namespace Zimbler.Economy;

/// <summary>The place for the picture of an item, a reward or a cost. The picture is scaled to fit, models too.</summary>
public sealed class StorePicture : Component
{
    /// <summary>As large as the store's templates are drawn.</summary>
    [Authored] private RectTransform m_Frame = null!;

    /// <summary>Shown for what has no template.</summary>
    [Authored] private CanvasImage m_Icon = null!;
    [Authored] private Sprite m_Unknown = null!;

    /// <summary>An item without a picture of its own has that of its first reward.</summary>
    public void Show(StoreItem item) => Show(
        item.Get2DTemplatePath is { } path ? Resources.Load<SceneObject>(path) : item.Rewards.FirstOrDefault()?.SpriteTemplatePath?.Template,
        m_Unknown);

    public void Show(RewardItem reward) => Show(reward.SpriteTemplatePath?.Template, m_Unknown);

    public void Show(CostItem cost) => Show(cost.Get2DTemplate, cost.Icon);

    public void Show(SceneObject? template, Sprite? otherwise = null)
    {
        Generic.DestroyChildren(m_Frame.Transform);
        m_Icon.Sprite = otherwise;
        m_Icon.SceneObject.SetActive(template == null && otherwise != null);
        if (template != null)
        {
            template.Copy(m_Frame.Transform);
            Fit();
        }
    }

    public void Clear() => Show(template: null);

    protected override void OnEnable() => Fit();

    protected override void OnLateFrame() => Fit();

    private void Fit()
    {
        Vector2 room = Canvas.AreaOf(Transform).Size / m_Frame.Size;
        m_Frame.Transform.LocalScale = new Vector3(MathF.Min(room.X, room.Y));
    }
}
