// The teleport beam: a tube with bright walls and rings that run along it. Only its far half is drawn, so that whoever floats in it stays clear.
#include "OnSurface"

// 1 sends the rings up, -1 down.
uniform float _Flow = 1;

void main()
{
    vec3 sight = position - _CameraPosition;
    float facing = dot(normalize(normal.xz), normalize(sight.xz));
    if (facing < 0.0)
    {
        discard;
    }

    float wall = 1.0 - smoothstep(0.0, 0.55, facing);
    float along = fract(sight.y * 0.55 - _Time * 1.1 * _Flow);
    float ring = smoothstep(0.8, 0.9, along) * (1.0 - smoothstep(0.9, 1.0, along));
    pixel = vec4(mix(colour.rgb, vec3(1.0), wall * wall * 0.7 + ring * 0.3), colour.a * saturate(0.26 + wall * 0.65 + ring * 0.25));
}
