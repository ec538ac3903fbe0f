/*
 * Holds one live copy of a particle template and starts or stops the particle system on it.
 * Writing the template destroys the former copy and places a new one under the parent, and
 * creation sends the authored template through that same setter. Play and Stop look the particle
 * system up at each call, so they act on the current copy.
 */
namespace Zimbler.Presentation;

/// <summary>Keeps what drifts in the air of the current look: pollen, fireflies, ash.</summary>
public sealed class ZoneParticlesController : SceneSingleton<ZoneParticlesController>
{
    [Authored] private SceneObject? m_ParticleTemplate;
    [Authored] private Transform? m_ParticleParent;

    private SceneObject? m_TemplateInstance;

    /// <summary>Writing always makes a new instance, also of the same template.</summary>
    public SceneObject? ParticleTemplate
    {
        get => m_ParticleTemplate;
        set
        {
            m_ParticleTemplate = value;
            if (m_TemplateInstance != null)
            {
                m_TemplateInstance.Destroy();
            }

            if (value != null)
            {
                m_TemplateInstance = value.Copy(m_ParticleParent);
                // Puts the copy at its parent's origin, unturned, whatever pose the template has.
                // Its scale is left alone.
                m_TemplateInstance.Transform.LocalPosition = Vector3.Zero;
                m_TemplateInstance.Transform.LocalRotation = Quaternion.Identity;
            }
        }
    }

    public void Play()
    {
        if (FindParticles() is { } particles)
        {
            particles.Play();
        }
    }

    /// <summary>Ends the emission; what is in the air drifts on.</summary>
    public void Stop()
    {
        if (FindParticles() is { } particles)
        {
            particles.Stop();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Not an idle assignment: the setter makes the first copy, without which Play and Stop
        // would find nothing.
        ParticleTemplate = m_ParticleTemplate;
    }

    /// <summary>
    /// Without a copy it answers null silently; a copy that lacks a particle system is logged as an
    /// error.
    /// </summary>
    private ParticleSystem? FindParticles()
    {
        if (m_TemplateInstance == null)
        {
            return null;
        }

        var particles = m_TemplateInstance.GetComponent<ParticleSystem>();
        if (particles == null)
        {
            Logger.Error("[ZoneParticleController] The zone particle template has no particle system.");
        }

        return particles;
    }
}
