namespace Engine;

/// <summary>One corner of a face of a shape. A face is a convex ring of these, cross(b - a, c - a) pointing outwards.</summary>
internal record struct Corner(Vector3 Position, Vector3 Normal = default, Colour? Colour = null, float Glow = 0f, float Sway = 0f);
