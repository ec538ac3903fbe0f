// Molten rock under a drifting crust. The pattern lies in the world, so pieces that touch join without a seam.
#include "OnSurface"

uniform sampler2D _Clouds;
uniform float _Cooled;
uniform vec4 _Crust = vec4(0.56, 0.1, 0.17, 1);
uniform vec4 _Melt = vec4(0.94, 0.26, 0.11, 1);
uniform vec4 _Heat = vec4(1, 0.66, 0.2, 1);

void main()
{
    // It creeps towards the hero, and runs where it falls.
    vec2 at = position.xz + vec2(sin(position.z * 0.35 + _Time) * 0.5, position.y * 0.45 + _Time * 2.2);
    float cool = texture(_Clouds, at * vec2(0.04, 0.026)).r + _Cooled;
    vec3 lava = mix(_Heat.rgb, _Melt.rgb, smoothstep(0.31, 0.34, cool) * 0.55 + smoothstep(0.46, 0.49, cool) * 0.45);
    lava = mix(lava, _Crust.rgb, smoothstep(0.62, 0.64, cool) * 0.5 + smoothstep(0.73, 0.75, cool) * 0.5);
    pixel = hazed(vec4(lava, 1.0), position);
}
