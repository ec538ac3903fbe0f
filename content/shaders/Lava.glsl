// Molten rock under a drifting crust. The pattern lies in the world, so pieces that touch join without a seam.
#include "OnSurface"

uniform sampler2D _Clouds;
uniform vec4 _Crust = vec4(0.62, 0.11, 0.16, 1);
uniform vec4 _Melt = vec4(1, 0.29, 0.1, 1);
uniform vec4 _Heat = vec4(1, 0.78, 0.22, 1);

void main()
{
    // It creeps towards the hero, and runs where it falls.
    vec2 at = position.xz + vec2(sin(position.z * 0.35 + _Time) * 0.5, position.y * 0.45 + _Time * 2.2);
    float cool = texture(_Clouds, at * vec2(0.04, 0.026)).r;
    vec3 lava = mix(_Heat.rgb, _Melt.rgb, smoothstep(0.36, 0.39, cool) * 0.55 + smoothstep(0.52, 0.55, cool) * 0.45);
    lava = mix(lava, _Crust.rgb, smoothstep(0.74, 0.76, cool) * 0.5 + smoothstep(0.84, 0.86, cool) * 0.5);
    pixel = hazed(vec4(lava, 1.0), position);
}
