namespace Desktop;

/// <summary>Puts what a camera sees into pixels. Between its calls raylib's own 2D drawing works as usual.</summary>
public sealed unsafe partial class SceneDrawer : IDisposable
{
    private const double SecondsBetweenSweeps = 60;
    private const int TrianglesBetweenFlushes = 12_000;
    private const int DepthSlices = 64;
    private const int CullFront = 0;
    private const int CullBack = 1;

    private static readonly ShaderProperty s_CameraPosition = "_CameraPosition";
    private static readonly ShaderProperty s_ViewSlope = "_ViewSlope";
    private static readonly ShaderProperty s_PassingDistance = "_PassingDistance";
    private static readonly ShaderProperty s_Time = "_Time";

    private readonly DrawList m_List = new();
    private readonly GpuCache<Mesh, GpuMesh> m_Meshes = new(mesh => new GpuMesh(mesh));
    private readonly GpuTextures m_Textures = new();
    private readonly Dictionary<string, GpuShader> m_Shaders = [];
    private uint m_InstanceBuffer;
    private int m_InstanceCapacity;
    private int m_Pass;

    // Since the last flush, and since the screen's depth was last cleared.
    private int m_Placed;
    private int m_Figures;
    private double m_LastSweep;
    private int m_Frame;
    private (float Near, float Far) m_Depth = (0f, 1f);

    /// <summary>Counted since the frame began.</summary>
    public int DrawCalls { get; private set; }

    public int Triangles { get; private set; }

    /// <summary>How many the graphics card holds.</summary>
    public int Meshes => m_Meshes.Count;

    public int Textures => m_Textures.Count;

    /// <summary>Whether this frame gave back what was not drawn for a while.</summary>
    public bool HasJustSwept { get; private set; }

    /// <summary>Draws a canvas that lies in the scene, when its turn comes among the see-through things.</summary>
    public Action<Canvas, Camera>? PaintCanvas { get; set; }

    public void BeginFrame()
    {
        m_Frame++;
        DrawCalls = 0;
        Triangles = 0;
        m_Placed = 0;
        m_Figures = 0;
        (m_Rehearsed, m_LooksInPicture) = (m_Rehearsed + m_LooksInPicture, 0);
        HasJustSwept = Math.Abs(Time.PreciseRealSeconds - m_LastSweep) > SecondsBetweenSweeps;
        if (HasJustSwept)
        {
            m_LastSweep = Time.PreciseRealSeconds;
            m_Meshes.Sweep();
            m_Textures.Sweep();
        }

        ChooseScreen();
    }

    public void ForgetChangedShaders() => ForgetShaders(shader => shader.IsStale);

    /// <param name="hidden">The parts of the window that panels will cover. Little time is spent on them.</param>
    public void Draw(Camera camera, ReadOnlySpan<Rect> hidden = default)
    {
        // Behind a loading screen the workshop goes first: whatever it has not built yet would have to be built here.
        bool covered = camera.IsCovered;
        if (covered && World.Doors.Workshop is { IsBusy: true })
        {
            return;
        }

        bool still = camera.IsStill && !covered && IsToScale;
        if (still && ShowStill(camera))
        {
            return;
        }

        Rehearse(camera, covered);
        m_List.Gather(camera);

        // A covered camera only rehearses, and one pixel is enough for that.
        if (covered)
        {
            Raylib.BeginScissorMode(0, 0, 1, 1);
            hidden = default;
        }

        if (IsDrawnAside(camera))
        {
            DrawAside(camera, hidden);
        }
        else
        {
            DrawPass(camera, camera.Clear);
        }

        if (covered)
        {
            Raylib.EndScissorMode();
        }
        else if (still)
        {
            KeepStill();
        }
    }

    /// <summary>Draws one figure over what is there, as a model in a panel needs it.</summary>
    public void Draw(Camera camera, ReadOnlySpan<Drawable> figure)
    {
        // Each has a slice of the depth for itself, before those of earlier ones. Clearing the depth takes longer than many a figure.
        int slice = m_Figures % DepthSlices;
        if (slice == 0)
        {
            ClearWholeDepth();
        }

        m_Depth = (1f - ((slice + 1f) / DepthSlices), 1f - ((float)slice / DepthSlices));
        m_List.Gather(camera, figure);
        DrawPass(camera, CameraClear.Nothing);
        m_Depth = (0f, 1f);
        m_Figures = slice + 1;
    }

    public Colour32[] ReadPixels(RenderTexture texture)
    {
        var image = Raylib.LoadImageFromTexture(m_Textures[texture].Pixels);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        var pixels = new ReadOnlySpan<Colour32>(image.Data, texture.Width * texture.Height).ToArray();
        Raylib.UnloadImage(image);
        return pixels;
    }

    public void Dispose()
    {
        ForgetShaders(_ => true);
        m_Meshes.Dispose();
        m_Textures.Dispose();
        Rlgl.UnloadVertexBuffer(m_InstanceBuffer);
    }

    private void ForgetShaders(Func<GpuShader, bool> which)
    {
        foreach (var (name, shader) in m_Shaders)
        {
            if (which(shader))
            {
                shader.Dispose();
                m_Shaders.Remove(name);
            }
        }
    }

    private void DrawPass(Camera camera, CameraClear clear)
    {
        if (m_List.Batches.IsEmpty && clear == CameraClear.Nothing)
        {
            return;
        }

        Rlgl.DrawRenderBatchActive();
        var rect = PixelsOf(camera);
        Aim(camera.Target != null ? m_Textures[camera.Target].Surface.WithDepth().Id : m_Screen, rect);
        Clear(camera.ClearColour, clear, camera.FillsTarget ? null : rect);
        DrawBatches(camera, marksOutlined: false, depthIsClear: clear != CameraClear.Nothing || m_Depth != (0f, 1f));
        ReturnToScreen();
        m_Figures = 0;
    }

    /// <summary>Also where the canvas that is being drawn has clipped the screen.</summary>
    private static void ClearWholeDepth()
    {
        Rlgl.DrawRenderBatchActive();
        bool clipped = Gl.Number(Gl.ScissorTest) != 0;
        Rlgl.DisableScissorTest();
        Clear(default, CameraClear.Depth, within: null);
        if (clipped)
        {
            Rlgl.EnableScissorTest();
        }
    }

    private static void Clear(Colour32 colour, CameraClear clear, Rect? within)
    {
        if (clear == CameraClear.Nothing)
        {
            return;
        }

        bool withColour = clear == CameraClear.Colour;
        if (within is { } rect)
        {
            Rlgl.EnableScissorTest();
            Rlgl.Scissor((int)rect.X, (int)rect.Y, (int)rect.Width, (int)rect.Height);
        }

        Rlgl.ColorMask(withColour, withColour, withColour, withColour);
        Rlgl.ClearColor(colour.R, colour.G, colour.B, colour.A);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);

        // A canvas's own clipping has to stay on for the model that is drawn next.
        if (within != null)
        {
            Rlgl.DisableScissorTest();
        }
    }

    private void DrawBatches(Camera camera, bool marksOutlined, bool depthIsClear)
    {
        m_Pass++;
        UploadInstances(m_List.Instances);
        ShaderGlobals.SetVector(s_CameraPosition, new Vector4(camera.Transform.Position, 1));
        ShaderGlobals.SetVector(s_ViewSlope, new Vector4(camera.HalfSizeAt(1), 0, 0));
        ShaderGlobals.SetNumber(s_PassingDistance, camera.PassingDistance);
        ShaderGlobals.SetNumber(s_Time, Time.Now);
        var view = camera.View;
        var viewProjection = view * camera.Projection;

        GpuShader? shader = null;
        (Material? Material, ShaderValues? Values) current = default;
        foreach (ref readonly var batch in m_List.Batches)
        {
            var material = batch.Material;
            if (batch.Canvas is { } canvas)
            {
                Rlgl.DisableVertexArray();
                SetState(material, marksOutlined, depthIsClear);
                PaintCanvas?.Invoke(canvas, camera);
                shader = null;
                continue;
            }

            if (shader == null || !ReferenceEquals(material, current.Material) || batch.Values != current.Values)
            {
                current = (material, batch.Values);
                SetState(material, marksOutlined, depthIsClear);
                shader = ShaderNamed(material.Shader);
                shader.Use(m_Pass, view, viewProjection);
                shader.SetValues(batch.Values, material.Values, m_Textures);
            }

            // The world is left-handed, so the card takes the outside of a mesh for its back.
            Rlgl.SetCullFace(batch.Mirrored != material.InsideOut ? CullBack : CullFront);
            shader.SetShadows(m_List.Shadows.Slice(batch.FirstShadow, batch.ShadowCount));
            m_Meshes[batch.Mesh].Draw(m_InstanceBuffer, batch.FirstInstance, batch.InstanceCount);
            DrawCalls++;
            int triangles = batch.Mesh.Triangles.Length / 3 * batch.InstanceCount;
            Triangles += triangles;
            m_Placed += triangles;
            if (m_Placed >= TrianglesBetweenFlushes && GraphicsFacts.Current.DrawsWithProcessor)
            {
                // This thread places the triangles. The other cores, which fill them, need not wait until it has placed them all.
                m_Placed = 0;
                Gl.Flush();
            }
        }

        RestoreState();
    }

    private void SetState(Material material, bool marksOutlined, bool depthIsClear)
    {
        // Solid things blend too: the far end of the haze dissolves them. Changing the mode flushes raylib's own
        // batch, which may rebind the first texture slot.
        m_Textures.Release();
        int behind = material.Blend == Blending.Additive ? Rlgl.ONE : Rlgl.ONE_MINUS_SRC_ALPHA;
        bool outlined = material is { Outlined: true, Blend: Blending.Opaque, IsBackdrop: false };
        var (ownAlpha, alphaBehind) = marksOutlined ? (outlined ? Rlgl.ONE : Rlgl.ZERO, outlined ? Rlgl.ZERO : Rlgl.ONE_MINUS_SRC_ALPHA) : (Rlgl.ONE, behind);
        Rlgl.SetBlendFactorsSeparate(Rlgl.SRC_ALPHA, behind, ownAlpha, alphaBehind, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Switch(material.Wireframe, &Rlgl.EnableWireMode, &Rlgl.DisableWireMode);

        // Backdrops only fill the gaps between the solid things that were drawn before them.
        Switch((depthIsClear || !material.IsBackdrop) && !material.IgnoresDepth, &Rlgl.EnableDepthTest, &Rlgl.DisableDepthTest);
        Gl.SetDepthRange(material.IsBackdrop ? m_Depth.Far : m_Depth.Near, m_Depth.Far);
        Switch(material.Blend == Blending.Opaque, &Rlgl.EnableDepthMask, &Rlgl.DisableDepthMask);
        Switch(!material.TwoSided, &Rlgl.EnableBackfaceCulling, &Rlgl.DisableBackfaceCulling);
    }

    private void RestoreState()
    {
        m_Textures.Release();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableWireMode();
        Rlgl.DisableDepthTest();
        Gl.SetDepthRange(0f, 1f);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullBack);
    }

    private static void Switch(bool on, delegate*<void> enable, delegate*<void> disable) => (on ? enable : disable)();

    private GpuShader ShaderNamed(string name)
    {
        if (!m_Shaders.TryGetValue(name, out var shader))
        {
            m_Shaders[name] = shader = new GpuShader(name);
        }

        return shader;
    }

    private void UploadInstances(ReadOnlySpan<DrawInstance> instances)
    {
        if (instances.Length >= m_InstanceCapacity)
        {
            Rlgl.UnloadVertexBuffer(m_InstanceBuffer);
            m_InstanceCapacity = Math.Max(1024, instances.Length * 2);
            m_InstanceBuffer = Rlgl.LoadVertexBuffer(null, m_InstanceCapacity * sizeof(DrawInstance), true);
        }

        fixed (DrawInstance* data = instances)
        {
            if (data != null)
            {
                Rlgl.UpdateVertexBuffer(m_InstanceBuffer, data, instances.Length * sizeof(DrawInstance), 0);
            }
        }
    }
}
