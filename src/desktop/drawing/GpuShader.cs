/*
 * Compiles a shader by name and feeds it matrices, values, textures and shadows. The constructor
 * looks up where each uniform lies and gives each sampler a fixed slot. For drawing, Use must come
 * before SetValues and SetShadows, because OpenGL writes uniforms into whichever program is
 * current. What was sent stays in the program between draws, and the fields here mirror it to
 * leave out repeated calls.
 */
namespace Desktop;

/// <summary>A compiled shader, which remembers its values so that only changes are sent.</summary>
internal sealed unsafe class GpuShader : IDisposable
{
    /// <summary>Drawn in place of a shader that is missing or wrong: loud enough to be noticed.</summary>
    private static readonly ShaderSource s_StandIn = new(
        """
        #version 330
        layout(location = 0) in vec3 inPosition;
        layout(location = 5) in mat4 inWorld;
        uniform mat4 _ViewProjection;
        void main() { gl_Position = _ViewProjection * inWorld * vec4(inPosition, 1.0); }
        """,
        """
        #version 330
        out vec4 pixel;
        void main() { pixel = vec4(1.0, 0.0, 1.0, 1.0); }
        """);

    private readonly ShaderProgram m_Program;
    private readonly Uniform[] m_Uniforms;
    private readonly (ShaderProperty Property, int Location)[] m_Samplers;
    private readonly int m_View;
    private readonly int m_ViewProjection;
    private readonly int m_Shadows;
    private readonly int m_ShadowCount;
    private int m_Pass = -1;
    private int m_ShadowsSent;

    public GpuShader(string name)
    {
        m_Program = new ShaderProgram(name, s_StandIn);
        // A uniform that the compiled program does not use has location -1 and is dropped here, so
        // it costs nothing at each draw.
        var used = m_Program.Uniforms
            .Select(u => (u.Type, u.Name, u.Default, Location: m_Program.Locate(u.Name))).Where(u => u.Location >= 0).ToList();
        m_Samplers = [.. used.Where(u => u.Type == "sampler2D").Select(u => (new ShaderProperty(u.Name), u.Location))];
        m_Uniforms = [.. used.Where(u => u.Type != "sampler2D").Select(u => new Uniform(u.Name, u.Location, KindOf(u.Type), u.Default))];
        m_View = m_Program.Locate("_View");
        m_ViewProjection = m_Program.Locate("_ViewProjection");
        m_Shadows = m_Program.Locate("_Shadows");
        m_ShadowCount = m_Program.Locate("_ShadowCount");
        Rlgl.EnableShader(m_Program.Handle.Id);
        // A sampler's slot is its place in m_Samplers, and SetValues binds textures by the same
        // number. The program keeps it, so sending it once is enough.
        for (int slot = 0; slot < m_Samplers.Length; slot++)
        {
            Rlgl.SetUniform(m_Samplers[slot].Location, &slot, (int)ShaderUniformDataType.Int, 1);
        }
    }

    public bool IsStale => m_Program.IsStale;

    public void Use() => Rlgl.EnableShader(m_Program.Handle.Id);

    /// <summary>Makes it the current shader. The matrices are sent once in each pass.</summary>
    public void Use(int pass, in Matrix4x4 view, in Matrix4x4 viewProjection)
    {
        Use();
        // Only the number is compared, not the matrices: another view under the same pass number
        // would be drawn with the old ones.
        if (pass != m_Pass)
        {
            m_Pass = pass;
            Rlgl.SetUniformMatrix(m_View, Matrix4x4.Transpose(view));
            Rlgl.SetUniformMatrix(m_ViewProjection, Matrix4x4.Transpose(viewProjection));
        }
    }

    /// <summary>Sends each value from the first that has it: the renderer, the material, the globals, the shader's text.</summary>
    public void SetValues(ShaderValues? own, ShaderValues material, GpuTextures textures)
    {
        var globals = ShaderGlobals.Values;
        // By reference, so that Sent is stored in the array and not in a copy.
        foreach (ref var uniform in m_Uniforms.AsSpan())
        {
            var name = uniform.Property;
            if ((own == null || !own.TryGetVector(name, out var value)) && !material.TryGetVector(name, out value)
                && !globals.TryGetVector(name, out value))
            {
                value = uniform.Default;
            }

            if (value != uniform.Sent)
            {
                uniform.Sent = value;
                // Kind decides how much of the four numbers is read: a float uniform takes only
                // the first.
                Rlgl.SetUniform(uniform.Location, &value, (int)uniform.Kind, 1);
            }
        }

        for (int slot = 0; slot < m_Samplers.Length; slot++)
        {
            var name = m_Samplers[slot].Property;
            // The slots are shared by all shaders, so textures are asked for at each call; Bind
            // skips those already in place. A texture found nowhere is bound as null, which reads
            // as white.
            textures.Bind(slot, own?.GetTexture(name) ?? material.GetTexture(name) ?? globals.GetTexture(name));
        }
    }

    public void SetShadows(ReadOnlySpan<ShadowSpot> shadows)
    {
        int count = shadows.Length;
        // Zero is sent once after some shadows, to clear them. Counts of 3, 0, 0 send 3, then 0,
        // then nothing.
        if (m_ShadowCount < 0 || count == 0 && m_ShadowsSent == 0)
        {
            return;
        }

        m_ShadowsSent = count;
        Rlgl.SetUniform(m_ShadowCount, &count, (int)ShaderUniformDataType.Int, 1);
        fixed (ShadowSpot* first = shadows)
        {
            // Each ShadowSpot fills two vec4 in the shader's array, so 3 spots are sent as 6.
            Rlgl.SetUniform(m_Shadows, first, (int)ShaderUniformDataType.Vec4, count * 2);
        }
    }

    public void Dispose() => m_Program.Dispose();

    private static ShaderUniformDataType KindOf(string type) => type switch
    {
        "vec2" => ShaderUniformDataType.Vec2,
        "vec3" => ShaderUniformDataType.Vec3,
        "vec4" => ShaderUniformDataType.Vec4,
        _ => ShaderUniformDataType.Float,
    };

    private record struct Uniform(ShaderProperty Property, int Location, ShaderUniformDataType Kind, Vector4 Default)
    {
        /// <summary>
        /// NaN equals nothing, not even itself, so the first value is sent whatever it is, zero
        /// included.
        /// </summary>
        public Vector4 Sent { get; set; } = new(float.NaN);
    }
}
