namespace Zimbler.Player;

/// <summary>Shifts a whole scene back to the origin when its focus has gone far, where floats get coarse. Nothing in the game uses it.</summary>
public sealed class SceneTransposer : Component
{
    public Transform? focusObject;
    public Transform? gameSceneRoot;
    public float relocationDistance = 50f;

    private readonly List<ParticleSystem> m_Particles = [];
    private readonly List<Body> m_Bodies = [];

    public void ExecuteMove(Vector3 offset)
    {
        foreach (Transform child in gameSceneRoot!.Children)
        {
            child.LocalPosition += offset;
            child.SceneObject.GetComponentsInChildren(m_Bodies);
            foreach (Body body in m_Bodies)
            {
                body.ForgetLastPosition();
            }

            child.SceneObject.GetComponentsInChildren(m_Particles);
            foreach (ParticleSystem particles in m_Particles)
            {
                particles.ShiftWorldParticles(offset);
            }
        }
    }

    protected override void OnFrame()
    {
        if (focusObject != null && gameSceneRoot != null && focusObject.LocalPosition.Length() >= relocationDistance)
        {
            ExecuteMove(-focusObject.LocalPosition);
        }
    }
}
