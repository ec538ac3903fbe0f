// A toy in a shop window: lit from the viewer's upper left, whatever the light of the scene behind it.
#include "OnSurface"

uniform float _Gloss = 0.5;

void main()
{
    vec2 across = (mat3(_View) * normalize(normal)).xy;
    vec3 facing = vec3(across, sqrt(saturate(1.0 - dot(across, across))));
    float sun = dot(facing, normalize(vec3(-0.45, 0.65, 0.6)));

    // Shade deepens a colour towards violet instead of greying it, which keeps gold golden.
    vec3 paint = colour.rgb;
    vec3 shade = paint * mix(vec3(0.7, 0.68, 0.86), paint, 0.35) * 0.92;
    vec3 result = mix(shade, paint, 0.45 * smoothstep(-0.15, 0.05, sun) + 0.55 * smoothstep(0.25, 0.6, sun));
    result = mix(result, vec3(1.0), 0.14 * smoothstep(0.75, 0.95, sun) + _Gloss * smoothstep(0.965, 0.985, sun));
    result += paint * 0.2 * smoothstep(0.75, 0.95, dot(across, vec2(0.7, -0.7)));
    pixel = vec4(mix(result, paint * 1.05, glow), colour.a);
}
