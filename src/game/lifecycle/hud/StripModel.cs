namespace Zimbler.Lifecycle;

/// <summary>A model in the HUD's strip. Any figure will do whose animator knows "Exit".</summary>
public sealed class StripModel : Component
{
    private const string m_CollectableExitTrigger = "Exit";
    private const float ExitSeconds = 1f;

    public static void Place(SceneObject template, Transform anchor)
    {
        anchor.DestroyChildren();
        SceneObject model = template.Copy(anchor);
        (model.Transform.LocalPosition, model.Transform.LocalRotation, model.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        model.AddComponent<StripModel>();

        // The level's light and haze mean nothing on a canvas. A second material is the outline.
        Material[] toy = [Content.Load<Material>("materials/toy")!, Content.Load<Material>("materials/toy_ink")!];
        foreach (Renderer part in model.GetInterfacesInChildren<Renderer>(true))
        {
            part.Materials = [.. toy.Take(part.Materials.Count)];
        }

        anchor.SceneObject.SetActive(true);
    }

    /// <summary>It steps off the HUD first: a death takes that away in the same frame, and a checkpoint needs the anchor again.</summary>
    public void Leave()
    {
        Transform.SetParent(UIGameElements.Instance.Transform);
        GetComponentInChildren<Animator>()?.SetTrigger(m_CollectableExitTrigger);
        Invoke(nameof(Vanish), ExitSeconds);
    }

    [Callable]
    private void Vanish() => SceneObject.Destroy();
}
