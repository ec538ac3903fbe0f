#include "CanvasLayer"

float fromEdge(vec2 p)
{
    p = abs(p - centre) + 1e-4;
    vec2 along = vec2(0.7071), squares = halfSize * halfSize;

    // Closes in on the nearest point of the edge by taking the edge there for a circle.
    for (int i = 0; i < 2; i++)
    {
        vec2 middle = (squares - squares.yx) * along * along * along / halfSize;
        vec2 onCircle = middle + normalize(p - middle) * length(halfSize * along - middle);
        along = normalize(clamp(onCircle / halfSize, 1e-4, 1.0));
    }
    return length(p - halfSize * along) * sign(length(p / halfSize) - 1.0);
}
