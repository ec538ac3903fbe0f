/*
 * Checks how a child's pose follows from its parent's, and that impossible requests change
 * nothing. The constructor places a parent at x = 10, turned by 90 degrees and scaled by 2, and an
 * unparented child at z = 1; each test then joins them in its own way.
 */
namespace Tests;

public sealed class TransformTests : WorldTest
{
    private readonly Transform m_Parent;
    private readonly Transform m_Child;

    public TransformTests()
    {
        (m_Parent, m_Child) = (new SceneObject("parent").Transform, new SceneObject("child").Transform);
        (m_Parent.Position, m_Parent.EulerAngles, m_Parent.LocalScale) = (new Vector3(10, 0, 0), new Vector3(0, 90, 0), new Vector3(2));
        m_Child.Position = new Vector3(0, 0, 1);
    }

    [Fact]
    public void KeepingTheLocalPoseMovesWithTheParentAndFollowsItLater()
    {
        m_Child.SetParent(m_Parent, keepWorldPose: false);
        // The local offset (0, 0, 1) is doubled to (0, 0, 2), turned onto the x axis as (2, 0, 0)
        // and moved by 10, which gives 12.
        Near.Equal(new Vector3(12, 0, 0), m_Child.Position);
        Near.Equal(Vector3.UnitX, m_Child.Forward);

        m_Parent.Position = Vector3.Zero;
        Near.Equal(new Vector3(2, 0, 0), m_Child.Position);
        Near.Equal(new Vector3(1, 2, 3), m_Child.InverseTransformPoint(m_Child.TransformPoint(new Vector3(1, 2, 3))));
    }

    [Fact]
    public void KeepingTheWorldPoseChangesNothingThatCanBeSeen()
    {
        m_Child.SetParent(m_Parent);

        Near.Equal(new Vector3(0, 0, 1), m_Child.Position);
        Near.Equal(Vector3.UnitZ, m_Child.Forward);
        Near.Equal(Vector3.One, m_Child.WorldScale);
    }

    [Fact]
    public void ImpossibleRequestsLeaveThingsAsTheyAre()
    {
        m_Child.SetParent(m_Parent);
        // This would close a circle, so it is refused with an error.
        m_Parent.SetParent(m_Child);
        m_Child.SceneObject.MakePersistent();
        m_Parent.LookAt(m_Parent.Position);

        ExpectError("cannot be moved");
        ExpectError("Only a root");
        Assert.Null(m_Parent.Parent);
        Near.Equal(Vector3.UnitX, m_Parent.Forward);
    }
}
