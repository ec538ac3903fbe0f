/*
 * Compares the engine's scene drawing with bare raylib instancing on one grid of cubes, 20 rows of
 * 50, with a material for each row. The setup builds every cube twice, as a scene object for the
 * drawer and as a matrix for the library, from the same mesh and position and with shaders that
 * light alike. The two benchmarks then only draw: the world is not stepped between frames, so the
 * picture stays the same. A change to the shading, colours or places on one side needs the same on
 * the other.
 */
using BenchmarkDotNet.Attributes;
using Desktop;
using Raylib_cs;
using Material = Engine.Material;
using Mesh = Engine.Mesh;

namespace Benchmarks;

/// <summary>
/// A frame of 1,000 small meshes with 20 materials, beside the library's own instanced calls for the same picture.
/// Needs a display. The window is tiny, so that filling pixels does not count.
/// </summary>
[MemoryDiagnoser]
public class DrawingBenchmarks
{
    private const int Materials = 20;
    private const int MeshesEach = 50;

    private const string BareVertexShader = """
        #version 330
        in vec3 vertexPosition; in vec3 vertexNormal; in mat4 instanceTransform; uniform mat4 mvp; out vec3 normal;
        void main() { normal = mat3(instanceTransform) * vertexNormal; gl_Position = mvp * instanceTransform * vec4(vertexPosition, 1.0); }
        """;

    private const string BareFragmentShader = """
        #version 330
        in vec3 normal; uniform vec4 colDiffuse; out vec4 pixel;
        void main() { pixel = vec4(colDiffuse.rgb * (0.6 + 0.4 * normal.y), 1.0); }
        """;

    /// <summary>
    /// One array for each material, because an instanced call draws with a single material.
    /// </summary>
    private readonly Matrix4x4[][] m_Places = new Matrix4x4[Materials][];
    private Window m_Window = null!;
    private World m_World = null!;
    private SceneDrawer m_Drawer = null!;
    private Camera m_Camera = null!;
    private Raylib_cs.Mesh m_BareCube;
    private Raylib_cs.Material m_BareMaterial;

    [GlobalSetup]
    public unsafe void Open()
    {
        // The window comes first, since raylib can load meshes and shaders only once there is a
        // graphics context.
        m_Window = new Window((240, 240), paced: false);
        m_BareCube = Raylib.GenMeshCube(1, 1, 1);
        m_BareMaterial = Raylib.LoadMaterialDefault();
        m_BareMaterial.Shader = Raylib.LoadShaderFromMemory(BareVertexShader, BareFragmentShader);
        // The instanced call looks in the slot of the model matrix for the attribute that carries
        // each cube's own matrix, so the shader's input has to be entered there by hand.
        m_BareMaterial.Shader.Locs[(int)ShaderLocationIndex.MatrixModel] = Raylib.GetShaderLocationAttrib(m_BareMaterial.Shader, "instanceTransform");

        // Both sides shade alike, so that only the way to the library differs.
        var content = new MemoryContentSource(FolderContentSource.NearProgram());
        content.Write("shaders/Plain.glsl", """
            #vertex
            #include "Attributes"
            out vec3 normal;
            void main() { normal = mat3(inWorld) * inNormal; gl_Position = _ViewProjection * inWorld * vec4(inPosition, 1.0); }
            #fragment
            in vec3 normal;
            uniform vec4 _Colour;
            out vec4 pixel;
            void main() { pixel = vec4(_Colour.rgb * (0.6 + 0.4 * normal.y), 1.0); }
            """);
        m_World = new World(new Doors { Content = content });
        m_Drawer = new SceneDrawer { Smoothing = false };
        Screen.SetSize(240, 240);
        m_Camera = new SceneObject("Camera").AddComponent<Camera>();

        var cube = new Mesh();
        // The engine's cube takes its points from the library's, so both sides draw the same
        // triangles. Only the indices are widened, from ushort to int.
        cube.SetGeometry(m_BareCube.VerticesAs<Vector3>().ToArray(), [.. m_BareCube.IndicesAs<ushort>().ToArray().Select(index => (int)index)]);
        for (int row = 0; row < Materials; row++)
        {
            var material = new Material { Shader = "Plain" };
            material.Values.SetColour("_Colour", new Colour(row / (float)Materials, 1, 1));
            m_Places[row] = new Matrix4x4[MeshesEach];
            for (int column = 0; column < MeshesEach; column++)
            {
                var renderer = new SceneObject("Cube").AddComponent<Renderer>();
                (renderer.Mesh, renderer.Materials) = (cube, [material]);
                // Across, the places run from -50 to 48, and upwards from -20 to 18. At a distance
                // of 120 a view of 60 degrees reaches about 69 to each side in the square window,
                // so no cube falls outside the bare picture.
                renderer.Transform.Position = new Vector3(column * 2 - MeshesEach, row * 2 - Materials, 120);
                // The library wants its matrices transposed from the way the engine's transforms
                // give them.
                m_Places[row][column] = Matrix4x4.Transpose(renderer.Transform.LocalToWorld);
            }
        }
    }

    [GlobalCleanup]
    public void Close()
    {
        m_World.Dispose();
        m_Drawer.Dispose();
        m_Window.Dispose();
    }

    [Benchmark(Baseline = true)]
    public unsafe void LibraryCalls()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.BeginMode3D(new Camera3D(Vector3.Zero, Vector3.UnitZ, Vector3.UnitY, 60, CameraProjection.Perspective));
        for (int row = 0; row < Materials; row++)
        {
            // The same red as in the scene, in whole steps of 255: row 10 gives 127 here and 0.5
            // there.
            m_BareMaterial.Maps[0].Color = new Color(row * 255 / Materials, 255, 255);
            Raylib.DrawMeshInstanced(m_BareCube, m_BareMaterial, m_Places[row], MeshesEach);
        }

        Raylib.EndMode3D();
        Raylib.EndDrawing();
    }

    [Benchmark]
    public void Scene()
    {
        Raylib.BeginDrawing();
        m_Drawer.BeginFrame();
        m_Drawer.Draw(m_Camera);
        Raylib.EndDrawing();
    }
}
