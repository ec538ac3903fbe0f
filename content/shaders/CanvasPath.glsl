// A polygon, or a line through its points.
#include "CanvasLayer"

float fromEdge(vec2 p)
{
    float nearest = 1e20, side = 1.0;
    for (int i = closed ? 0 : 1; i < pointCount; i++)
    {
        vec2 a = points[i], b = points[i == 0 ? pointCount - 1 : i - 1];
        vec2 edge = b - a, to = p - a;
        vec2 away = to - edge * clamp(dot(to, edge) / max(dot(edge, edge), 1e-8), 0.0, 1.0);
        nearest = min(nearest, dot(away, away));
        bvec3 crosses = bvec3(p.y >= a.y, p.y < b.y, edge.x * to.y > edge.y * to.x);
        if (closed && (all(crosses) || !any(crosses))) side = -side;
    }
    return side * sqrt(nearest) - radius;
}
