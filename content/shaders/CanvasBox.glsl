#include "CanvasLayer"

float fromEdge(vec2 p)
{
    p -= centre;
    float corner = min(radius, min(halfSize.x, halfSize.y));
    vec2 q = abs(p) - halfSize + corner;
    return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - corner;
}
