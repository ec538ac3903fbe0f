// A soap bubble: clear in the middle, bright at its rim, with a sheen of colours and one highlight.
#include "OnSurface"

void main()
{
    vec3 outwards = normalize(normal);
    vec3 sight = normalize(_CameraPosition - position);
    float rim = 1.0 - abs(dot(outwards, sight));
    vec3 sheen = 0.16 * sin(vec3(0.0, 2.1, 4.2) + rim * 7.0 + outwards.y * 3.0 + _Time * 2.0);
    float highlight = smoothstep(0.975, 0.985, dot(outwards, normalize(sight + vec3(-0.6, 0.8, 0.0))));
    pixel = vec4(mix(colour.rgb + sheen, vec3(1.0), max(highlight, rim * rim * rim)), colour.a * max(highlight * 0.9, 0.16 + rim * rim * 2.2));
}
