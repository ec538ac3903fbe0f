// The vertex stage of everything that has a surface. The wind bends it by its height above its origin.
#include "Attributes"

uniform float _Sway;

out vec3 position;
out vec3 normal;
out vec4 colour;
out float glow;

void main()
{
    position = worldPosition();
    if (_Sway > 0.0)
    {
        float phase = _Time * 1.7 + dot(inWorld[3].xz, vec2(0.31, 0.13));
        float height = max(position.y - inWorld[3].y, 0.0);
        position.xz += vec2(sin(phase) + 0.35 * sin(phase * 2.3), 0.5 * cos(phase * 0.8)) * _Sway * height * min(height, 3.0);
    }

    normal = worldNormal();
    colour = inColour * inTint * _Colour;
    glow = inGlow;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}
