using ImGuiNET;
using Zimbler.DevTools;

namespace Desktop;

/// <summary>Draws the triangles that the developer's windows have left, over everything else.</summary>
internal sealed unsafe class GuiDrawer : IDisposable
{
    // The library's batch has a limit.
    private const int IndicesInBatch = 3000;

    private GuiAtlas? m_Uploaded;
    private uint m_Atlas;

    public void Draw(SceneDrawer scene)
    {
        if (DebugGui.Finished is not { } gui)
        {
            return;
        }

        Upload(gui.Atlas);
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        ImDrawDataPtr data = ImGui.GetDrawData();
        for (int l = 0; l < data.CmdListsCount; l++)
        {
            ImDrawListPtr list = data.CmdListsRange[l];
            for (int c = 0; c < list.CmdBuffer.Size; c++)
            {
                ImDrawCmdPtr command = list.CmdBuffer[c];
                DrawCommand(list, command, gui.PictureOf(command.TextureId) is { } picture ? scene.OnCard(picture).Id : m_Atlas);
            }
        }

        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        if (m_Uploaded != null)
        {
            Rlgl.UnloadTexture(m_Atlas);
        }

        m_Uploaded = null;
    }

    private static void DrawCommand(ImDrawListPtr list, ImDrawCmdPtr command, uint texture)
    {
        var vertices = (ImDrawVert*)list.VtxBuffer.Data + command.VtxOffset;
        var indices = (ushort*)list.IdxBuffer.Data + command.IdxOffset;
        Vector4 clip = command.ClipRect;
        Raylib.BeginScissorMode((int)clip.X, (int)clip.Y, (int)(clip.Z - clip.X), (int)(clip.W - clip.Y));
        for (int first = 0; first < command.ElemCount; first += IndicesInBatch)
        {
            Rlgl.Begin(DrawMode.Triangles);
            Rlgl.SetTexture(texture);
            for (int i = first; i < Math.Min(first + IndicesInBatch, command.ElemCount); i++)
            {
                ImDrawVert vertex = vertices[indices[i]];
                Rlgl.Color4ub((byte)vertex.col, (byte)(vertex.col >> 8), (byte)(vertex.col >> 16), (byte)(vertex.col >> 24));
                Rlgl.TexCoord2f(vertex.uv.X, vertex.uv.Y);
                Rlgl.Vertex2f(vertex.pos.X, vertex.pos.Y);
            }

            Quads.End();
        }

        Raylib.EndScissorMode();
    }

    private void Upload(GuiAtlas atlas)
    {
        if (!ReferenceEquals(atlas, m_Uploaded))
        {
            Dispose();
            m_Atlas = Rlgl.LoadTexture((void*)atlas.Pixels, atlas.Width, atlas.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            m_Uploaded = atlas;
        }
    }
}
