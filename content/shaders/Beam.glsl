// A shaft of light: dense in the middle, soft at its outline, with bands that climb.
#include "OnSurface"

void main()
{
    vec3 sight = position - _CameraPosition;
    float density = abs(dot(normal.xz, normalize(sight.xz + 1e-5)));
    float bands = 0.85 + 0.15 * sin(position.y * 1.4 - _Time * 6.0);
    pixel = vec4(colour.rgb, colour.a * density * density * bands * (1.0 - hazeAt(length(sight))));
}
