/*
 * On start, builds the listed companions under a new child object, provided a PlatformReference
 * sits on the same object.
 */
namespace Zimbler.Level;

/// <summary>Puts objects of the theme beside the platform whose placeholder it sits on.</summary>
public sealed class PlatformCompanion : Component
{
    public PlatformCompanionDetails[] m_ObjectsList = [];

    public PlatformCompanionDetails[] ObjectsList => m_ObjectsList;

    public void CreateObjects()
    {
        // Each call makes another root, so calling this again adds a second set of companions
        // beside the first.
        var root = new SceneObject("Companions");
        Generic.ObjectAttach(root.Transform, Transform);
        foreach (PlatformCompanionDetails companion in m_ObjectsList)
        {
            companion.CreateObject(root.Transform);
        }
    }

    protected override void OnStart()
    {
        if (GetComponent<PlatformReference>() != null)
        {
            CreateObjects();
        }
    }
}
