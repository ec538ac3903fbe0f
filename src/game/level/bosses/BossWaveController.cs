/*
 * Moves the clocks on in OnFrame and copies them, with the wave settings, into the renderer's
 * values through Show. Splash zeroes one splash clock, stores that wave's centre and passes the
 * turn to the other, so a second splash leaves the first ring running. A third takes over the
 * first ring's clock and place, however far it has run.
 */
namespace Zimbler.Level;

/// <summary>
/// The clocks of the waves that a shader draws: a steady one, and two that splashes restart in turn. They run out from where a boss
/// bounces, or from the middle.
/// </summary>
public sealed class BossWaveController : Component
{
    /// <summary>
    /// Each field's own name is the text given to the shader property, so renaming a field also
    /// changes which property it sets.
    /// </summary>
    private static readonly ShaderProperty id_WaveTime = nameof(id_WaveTime);
    private static readonly ShaderProperty id_WaveTime2 = nameof(id_WaveTime2);
    private static readonly ShaderProperty id_WaveLength = nameof(id_WaveLength);
    private static readonly ShaderProperty id_Amplitude = nameof(id_Amplitude);
    private static readonly ShaderProperty id_AmbientTime = nameof(id_AmbientTime);
    private static readonly ShaderProperty id_AmbientWaveLength = nameof(id_AmbientWaveLength);
    private static readonly ShaderProperty id_AmbientAmplitude = nameof(id_AmbientAmplitude);
    private static readonly ShaderProperty _Place = nameof(_Place);
    private static readonly ShaderProperty _Place2 = nameof(_Place2);

    public Renderer? m_Renderer;
    public float m_WaveLength = 1;
    public float m_Amplitude = 1;
    public float m_Speed = 1;
    public float m_AmbientWaveLength = 1;
    public float m_AmbientAmplitude = 0.5f;
    public float m_AmbientSpeed = 1;

    private float m_WaveTime;
    private float m_WaveTime2;
    private float m_AmbientTime;

    /// <summary>The next splash restarts the first wave.</summary>
    private bool m_WaveOne = true;

    [Callable]
    public void Splash()
    {
        (m_WaveOne ? ref m_WaveTime : ref m_WaveTime2) = 0;
        var boss = SceneObject.FindFirst<BossBounceController>();
        // An offset along the world's axes, without the object's rotation or scale: a landing at x
        // 7 with the object at x 5 gives 2.
        Vector3 place = boss == null ? Vector3.Zero : boss.Landing - Transform.Position;
        m_Renderer?.Values.SetVector(m_WaveOne ? _Place : _Place2, new Vector4(place.X, place.Z, 0f, 0f));
        // Flips only now, because the clock and the place above must go to the same wave.
        m_WaveOne = !m_WaveOne;
        Show();
    }

    protected override void OnCreate()
    {
        if (m_Renderer == null)
        {
            Destroy();
        }
    }

    protected override void OnFrame()
    {
        m_WaveTime += Time.DeltaTime * m_Speed;
        m_WaveTime2 += Time.DeltaTime * m_Speed;
        m_AmbientTime += Time.DeltaTime * m_AmbientSpeed;
        Show();
    }

    private void Show()
    {
        if (m_Renderer == null)
        {
            return;
        }

        ShaderValues values = m_Renderer.Values;
        values.SetNumber(id_WaveTime, m_WaveTime);
        values.SetNumber(id_WaveTime2, m_WaveTime2);
        // Sent inverted: a length of 4 arrives as 0.25, and zero as infinity.
        values.SetNumber(id_WaveLength, 1 / m_WaveLength);
        values.SetNumber(id_Amplitude, m_Amplitude);
        values.SetNumber(id_AmbientTime, m_AmbientTime);
        values.SetNumber(id_AmbientWaveLength, 1 / m_AmbientWaveLength);
        values.SetNumber(id_AmbientAmplitude, m_AmbientAmplitude);
    }
}
