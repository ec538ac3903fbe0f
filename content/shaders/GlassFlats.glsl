// A backdrop before the sky: a plain of six-sided mirrors with salt in their seams, and peaks that swim in the heat along its rim.
#vertex
#include "WholeView"

#fragment
uniform sampler2D _Clouds;
uniform vec4 _Salt = vec4(1);
uniform vec4 _GlassLight = vec4(0.8, 0.85, 1, 1);
uniform vec4 _GlassShade = vec4(0.6, 0.5, 0.9, 1);
uniform float _Horizon = -0.3;

in vec3 sight;
out vec4 pixel;

// 1 above zero, with an edge of one pixel.
float inside(float value)
{
    return saturate(value / max(fwidth(value), 0.00001) + 0.5);
}

void main()
{
    vec3 direction = normalize(sight);
    vec3 sky = skyColour(direction.y);
    float below = _Horizon - direction.y;

    const vec2 pitch = vec2(1.0, 1.7320508);
    vec2 view = direction.xz / (max(below, 0.0) + 0.1);
    vec2 ground = (view + _CameraPosition.xz * 0.005) * 2.2;
    vec2 even = mod(ground, pitch) - pitch * 0.5;
    vec2 odd = mod(ground - pitch * 0.5, pitch) - pitch * 0.5;
    vec2 inTile = dot(even, even) < dot(odd, odd) ? even : odd;
    vec2 tile = floor((ground - inTile) / pitch * 2.0 + 0.5);
    float tilt = fract(sin(dot(mod(tile, 64.0), vec2(12.9898, 78.233))) * 437.585);

    // Each mirror lies a little askew, and shows its own piece of the clouds.
    vec3 glass = mix(_GlassShade.rgb, _GlassLight.rgb, saturate(tilt * 0.6 + inTile.y * 0.4 + 0.2));
    float cloud = smoothstep(0.55, 0.6, texture(_Clouds, view * 0.16 + tilt * 0.03 + _Time * 0.004).r);
    float streak = smoothstep(0.86, 0.9, sin((view.x + view.y) * 9.0 + tilt * 20.0));
    glass = mix(glass, _Salt.rgb, cloud * 0.3 + streak * 0.14);
    glass = mix(glass, _Salt.rgb, inside(max(abs(inTile.x), dot(abs(inTile), pitch * 0.5)) - 0.478) * 0.65);
    pixel = vec4(mix(glass, sky, mix(1.0, 0.05, sqrt(saturate(below * 3.2)))), inside(below));

    // The peaks stand on their own reflection.
    float heading = atan(direction.x, direction.z) + sin(below * 420.0 + _Time * 4.0) * 0.0022;
    float peaks = abs(fract(heading * 7.0) - 0.5) * 0.09 * (0.6 + 0.4 * sin(heading * 17.0)) + abs(fract(heading * 19.0) - 0.5) * 0.025;
    pixel = mix(pixel, vec4(mix(_GlassShade.rgb, sky, below > 0.0 ? 0.75 : 0.55), 1.0), inside(peaks - 0.006 - abs(below)));
}
