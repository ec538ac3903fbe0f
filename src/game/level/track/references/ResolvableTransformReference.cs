namespace Zimbler.Level;

/// <summary>Names a transform by its path, so that it may lie in another scene.</summary>
public class ResolvableTransformReference
{
    public string m_HierarchyPath = "";
    public Transform? m_TargetTransform;

    public Transform? Resolve()
    {
        if (m_TargetTransform == null && m_HierarchyPath.Length > 0)
        {
            SceneObject? target = SceneObject.Find(m_HierarchyPath);
            m_TargetTransform = target == null ? null : target.Transform;
        }

        return m_TargetTransform;
    }

    /// <summary>Notes the path of the target.</summary>
    public void ResolvePath()
    {
        if (m_TargetTransform == null)
        {
            Logger.Error("ResolvableTransformReference:ResolvePath Null Transform");
            return;
        }

        m_HierarchyPath = Generic.SceneObjectPath(m_TargetTransform.SceneObject);
    }
}
