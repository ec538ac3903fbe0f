namespace Zimbler.Presentation;

/// <summary>A row with a dot for each page of a list, the current one lit. Its first child is the pattern for the others.</summary>
public sealed class PageDots : Component
{
    [Authored] private PageList? m_List;
    [Authored] private Sprite m_Lit = null!;
    [Authored] private Sprite m_Unlit = null!;

    protected override void OnEnable() => OnLateFrame();

    protected override void OnLateFrame()
    {
        (int count, int page) = m_List != null ? (m_List.PageCount, m_List.Page) : (0, 0);
        while (Transform.ChildCount < count)
        {
            Transform.GetChild(0).SceneObject.Copy(Transform);
        }

        for (int i = 0; i < Transform.ChildCount; i++)
        {
            Transform dot = Transform.GetChild(i);
            dot.SceneObject.SetActive(count > 1 && i < count);
            dot.GetComponent<CanvasImage>()!.Sprite = i == page ? m_Lit : m_Unlit;
        }
    }
}
