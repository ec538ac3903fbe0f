// The colour of water that really moves: deep in the troughs, pale on the slopes that face the sun, foam on the crests.
#include "Lighting"

uniform vec4 _WaterTintBase = vec4(0.3, 0.7, 0.9, 1);
uniform vec4 _WaterTintWaves = vec4(1, 1, 1, 1);

// 1 above zero, with an edge of one pixel.
float above(float value)
{
    return saturate(value / max(fwidth(value), 0.0001) + 0.5);
}

// "lift" is the height over the water line.
vec3 liquid(vec3 point, vec3 facing, float lift)
{
    float swell = lift + 0.035 * (sin(point.x * 0.7 + 1.5 * sin(point.z * 0.5 + _Time)) + sin(point.z * 0.9 - _Time * 1.3));
    vec3 deep = _WaterTintBase.rgb * (0.45 + 0.5 * _WaterTintBase.rgb);
    vec3 water = mix(deep, _WaterTintBase.rgb, saturate(0.45 + 1.2 * lift + 1.5 * dot(facing.xz, -_Light0Dir.xz)));

    // Foam lies along lines of equal height, so it runs outwards with every ripple.
    float foam = above(swell - 0.1) * above(fract(swell * 3.0) - 0.72);
    water = mix(water, _WaterTintWaves.rgb, 0.16 * above(swell - 0.05) + 0.75 * foam);
    return water * mix(vec3(1.0), _ShadowColour.rgb, shadowAt(point, facing) * _ShadowColour.a);
}
