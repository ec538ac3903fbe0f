// A backdrop before the sky: dunes far below, with lakes of glass in their hollows and ridges along the rim.
#vertex
#include "WholeView"

#fragment
uniform sampler2D _Clouds;
uniform vec4 _SandLight = vec4(1, 0.85, 0.6, 1);
uniform vec4 _Sand = vec4(0.95, 0.65, 0.4, 1);
uniform vec4 _SandShade = vec4(0.7, 0.4, 0.45, 1);
uniform vec4 _LakeColour = vec4(0.8, 0.8, 1, 1);

// How high the glass stands, from 0 (nowhere) to 1 (everywhere).
uniform float _Lakes = 0.3;
uniform float _Horizon = -0.3;

in vec3 sight;
out vec4 pixel;

// 1 above zero, with an edge of one pixel.
float inside(float value)
{
    return saturate(value / max(fwidth(value), 0.00001) + 0.5);
}

// Dunes seen from the side: sharp crests, each with a lit flank and a shaded one.
vec4 ridge(vec4 behind, vec3 sky, float along, float below, float height, float veil)
{
    float wave = sin(along + 0.7 * sin(along * 0.5 + 1.0));
    float depth = below + height * (1.0 - abs(wave)) * (0.75 + 0.25 * sin(along * 0.25));
    float lee = inside(sin(2.0 * (along + 0.7 * sin(along * 0.5 + 1.0)) + sin(depth * 90.0) * 0.45)) * saturate(1.0 - below * 30.0);
    return mix(behind, vec4(mix(mix(_SandLight.rgb, _SandShade.rgb, lee * 0.85), sky, veil), 1.0), inside(depth));
}

void main()
{
    vec3 direction = normalize(sight);
    vec3 sky = skyColour(direction.y);
    float below = _Horizon - direction.y;
    float heading = atan(direction.x, direction.z);

    pixel = ridge(vec4(sky, 0.0), sky, heading * 12.0, below + 0.012, 0.06, 0.68);
    pixel = ridge(pixel, sky, heading * 8.0 + 2.0, below - 0.02, 0.065, 0.5);

    // Each dune rises gently to a winding crest and drops into its own shade.
    vec2 ground = direction.xz / (max(below, 0.0) + 0.13) + _CameraPosition.xz * 0.004;
    float wander = 0.36 * sin(ground.x * 3.1 + sin(ground.y * 1.9) * 1.6) + 0.14 * sin(ground.x * 7.3 - ground.y * 3.7);
    float across = ground.y * 1.9 + ground.x * 0.8 + wander;
    float slope = fract(across);
    float lee = 0.2 + 0.2 * sin(ground.x * 4.7 + floor(across) * 2.4);
    float soft = fwidth(across) * 1.5;
    vec3 sand = mix(_SandLight.rgb, _Sand.rgb, smoothstep(0.0, 0.85, slope));
    sand = mix(sand, _SandShade.rgb, smoothstep(0.3, 0.9, sin(across * 75.4 + sin(ground.x * 26.0) * 1.5)) * 0.1 * saturate(1.0 - soft * 40.0));
    sand = mix(sand, _SandShade.rgb, smoothstep(1.0 - lee - soft, 1.0 - lee, slope) * (1.0 - smoothstep(1.0 - soft, 1.0, slope)) * 0.8);

    float hollow = texture(_Clouds, ground * 0.22 + 0.2).r - _Lakes;
    vec3 lake = _LakeColour.rgb + 0.09 * smoothstep(0.6, 0.7, sin((ground.x + ground.y) * 17.0) * sin((ground.x + ground.y) * 6.0));
    sand = mix(sand, _SandShade.rgb, inside(0.035 - hollow) * _LakeColour.a * 0.7);
    sand = mix(sand, lake, inside(-hollow) * _LakeColour.a);

    pixel.rgb = mix(pixel.rgb, mix(sand, sky, mix(0.6, 0.12, saturate(below * 2.6))), smoothstep(0.035, 0.085, below));
}
