namespace Zimbler.Presentation;

/// <summary>Plays short bursts of particles anywhere, from a few copies of each template that take turns.</summary>
public sealed class EffectPool : SceneSingleton<EffectPool>
{
    private const int Copies = 6;

    private readonly Dictionary<SceneObject, Queue<ParticleSystem>> m_Copies = [];

    /// <summary>Call it while a level loads, so that the first play has nothing to make. The template's root has the particles.</summary>
    public static void Prepare(SceneObject? template) => CopiesOf(template);

    public static void Play(SceneObject? template, Vector3 position)
    {
        if (CopiesOf(template) is { } copies)
        {
            ParticleSystem effect = copies.Dequeue();
            copies.Enqueue(effect);
            effect.Transform.Position = position;
            effect.Stop();
            effect.Play();
        }
    }

    private static Queue<ParticleSystem>? CopiesOf(SceneObject? template)
    {
        if (template == null || Instance == null)
        {
            return null;
        }

        if (!Instance.m_Copies.TryGetValue(template, out Queue<ParticleSystem>? copies))
        {
            Instance.m_Copies[template] = copies = new(Copies);
            while (copies.Count < Copies)
            {
                ParticleSystem effect = template.Copy(Instance.Transform).GetComponent<ParticleSystem>()!;
                effect.Stop();
                copies.Enqueue(effect);
            }
        }

        return copies;
    }
}
