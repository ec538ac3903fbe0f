using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The six planes around what a camera sees.</summary>
[InlineArray(6)]
internal struct Frustum
{
    private Vector4 m_Plane;

    public Frustum(Matrix4x4 viewProjection)
    {
        var columns = Matrix4x4.Transpose(viewProjection);
        for (int axis = 0; axis < 3; axis++)
        {
            this[axis * 2] = columns.W + columns[axis];
            this[axis * 2 + 1] = columns.W - columns[axis];
        }
    }

    /// <summary>False only when the box is surely out of sight.</summary>
    public readonly bool Touches(in Bounds box)
    {
        var centre = new Vector4(box.Centre, 1);
        var extents = new Vector4(box.Extents, 0);
        foreach (var plane in this)
        {
            if (Vector4.Sum(plane * centre + Vector4.Abs(plane) * extents) < 0)
            {
                return false;
            }
        }

        return true;
    }
}
