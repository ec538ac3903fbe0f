/*
 * Burst copies the scrap template once per piece and starts a Fly routine for each, which moves,
 * turns and fades it in real time and destroys it when its seconds run out. Disabling the
 * component clears all children, including scraps in flight.
 */
namespace Zimbler.Presentation;

/// <summary>Scraps of paper that burst upwards from here and flutter down.</summary>
public sealed class Confetti : Component
{
    private const float Gravity = 1100f;
    private const float AirDrag = 2.6f;

    [Authored] private CanvasImage m_Scrap = null!;
    [Authored] private Colour[] m_Colours = [Colour.White];
    [Authored] private int m_Count = 60;
    [Authored] private FloatRange m_Speed = new(500f, 2000f);
    [Authored] private FloatRange m_Seconds = new(1.4f, 2.4f);

    [Callable]
    public void Burst()
    {
        Random random = Chance.NewGenerator();
        for (int i = 0; i < m_Count && IsActiveAndEnabled; i++)
        {
            CanvasImage scrap = m_Scrap.Copy(Transform);
            // Colours are dealt in turn: with three, scrap 3 gets the first again.
            scrap.Colour = m_Colours[i % m_Colours.Length];
            (float sin, float cos) = MathF.SinCos(Maths.Lerp(-0.3f, MathF.PI + 0.3f, random.NextSingle()));
            Vector3 tumble = new Vector3(random.NextSingle() + 0.5f, 0f, random.NextSingle() - 0.5f) * 600f;
            StartRoutine(Fly(scrap, new Vector3(cos, sin, 0f) * m_Speed.Lerp(random.NextSingle()), tumble, m_Seconds.Lerp(random.NextSingle())));
        }
    }

    protected override void OnDisable() => Transform.DestroyChildren();

    private static IEnumerator<Wait> Fly(CanvasImage scrap, Vector3 velocity, Vector3 tumble, float seconds)
    {
        for (; seconds > 0f; seconds -= Time.UnscaledDeltaTime)
        {
            float step = Time.UnscaledDeltaTime;
            // The exponential makes drag independent of the frame rate. Falling speed levels off
            // near 1100 / 2.6, about 423.
            velocity = (velocity * MathF.Exp(-AirDrag * step)) - (Vector3.UnitY * Gravity * step);
            scrap.Transform.LocalPosition += velocity * step;
            // The angle follows the time left, so each scrap turns back towards zero.
            scrap.Transform.LocalEulerAngles = tumble * seconds;
            // Opaque until a third of a second is left, then fades out.
            scrap.Alpha = MathF.Min(seconds * 3f, 1f);
            yield return Wait.NextFrame;
        }

        scrap.SceneObject.Destroy();
    }
}
