// Toy light: a ramp of a few steps for the sun, a soft second light, a rim map, and round shadows under things.
#tag QzDecal 1
uniform vec3 _Light0Dir = vec3(0.35, -0.8, 0.48);
uniform float _Light0Intensity = 1;
uniform vec3 _Light1Dir = vec3(0, 1, 0);
uniform float _Light1Intensity;
uniform vec4 _ShadowColour = vec4(0.1, 0.2, 0.35, 1);
uniform sampler2D QzR_FogTexture;
uniform float _Gloss;
uniform float _Glow;

// Two vectors for each shadow: origin and radius; strength and reach.
uniform vec4 _Shadows[24];
uniform int _ShadowCount;

#include "Lamp"

float shadowAt(vec3 point, vec3 facing)
{
    float shadow = 0.0;
    for (int i = 0; i < _ShadowCount; i++)
    {
        vec4 spot = _Shadows[i * 2];
        vec2 fall = _Shadows[i * 2 + 1].xy;
        float drop = spot.y - point.y;

        // From high up it is smaller and softer, which tells the player how far the ground is.
        float high = saturate(drop / 8.0);
        float reach = length(point.xz - spot.xz) / (spot.w * (1.0 - 0.2 * high));
        float disc = 1.0 - smoothstep(0.7 - 0.3 * high, 1.0, reach);
        shadow = max(shadow, disc * fall.x * saturate(drop * 4.0 + 1.5) * saturate((1.0 - drop / fall.y) * 4.0));
    }

    return shadow * smoothstep(0.1, 0.6, facing.y);
}

// From AoCamera: where it hovers; half its width (0: no shade) and how far down it sees; heights, blurred, and how much they count.
uniform vec3 QzR_AoCameraPosition;
uniform vec2 QzR_AoExtent;
uniform sampler2D QzR_AoTexture;

// How deep a point lies under the scenery around it. It thins out towards the borders of what is known.
float shadeAt(vec3 point)
{
    vec3 offset = point - QzR_AoCameraPosition;
    vec2 across = offset.xz / QzR_AoExtent.x;
    vec2 above = textureLod(QzR_AoTexture, across * 0.5 + 0.5, 0.0).rg;
    float under = max(above.r - (offset.y + 200.15) * above.g, 0.0);
    float known = saturate((0.96 - max(abs(across.x), abs(across.y))) * 4.0) * saturate((QzR_AoExtent.y + offset.y) * 0.15);
    return smoothstep(0.0, 1.0, under / (under + 1.1)) * known;
}

// A processor that draws pictures takes four times as long to smooth a map, which shows little in maps as soft as these.
vec4 lookUp(sampler2D map, vec2 at)
{
#if QUALITY == 0
    return texelFetch(map, ivec2(clamp(at, 0.0, 0.9999) * vec2(textureSize(map, 0))), 0);
#else
    return texture(map, at);
#endif
}

vec3 lit(vec3 paint, float shine, vec3 point, vec3 facing, sampler2D ramp, sampler2D rimMap)
{
    vec3 sight = normalize(point - _CameraPosition);
    vec3 right = normalize(cross(vec3(_View[0].y, _View[1].y, _View[2].y), sight));
    vec2 onBall = vec2(dot(facing, right), dot(facing, cross(sight, right))) * 0.49 + 0.5;

    float sun = dot(facing, -_Light0Dir) * 0.5 + 0.5;
    vec3 light = lookUp(ramp, vec2(sun, 0.5)).rgb * _Light0Intensity;

    // The second light is the sky's own, as the fog texture caught it; white until there is one.
    vec4 sky = lookUp(QzR_FogTexture, onBall);
    light += mix(vec3(1.0), sky.rgb * 0.5 + 0.5, sky.a) * saturate(dot(facing, -_Light1Dir)) * _Light1Intensity;

    vec3 result = paint * light;
    result *= mix(vec3(1.0), _ShadowColour.rgb, shadowAt(point, facing) * _ShadowColour.a);

    // Only the highest quality has a shade.
#if QUALITY == 2
    if (QzR_AoExtent.x > 0.0)
    {
        result *= mix(vec3(1.0), _ShadowColour.rgb, shadeAt(point) * 0.25);
    }
#endif

    // Level ground is all rim when seen from afar, so it gets none.
    vec4 rim = lookUp(rimMap, onBall);
    result = mix(result, rim.rgb * (0.6 + 0.55 * paint), rim.a * (1.0 - smoothstep(0.75, 0.97, facing.y)));
    result += _Gloss * smoothstep(0.965, 0.98, dot(facing, normalize(-_Light0Dir - sight)));
    result = mix(result, paint * 1.08, saturate(shine + _Glow));
    return result + (1.0 - min(result, 1.0)) * (paint * 0.7 + 0.28) * vec3(1.0, 0.7, 0.25) * lampAt(point);
}
