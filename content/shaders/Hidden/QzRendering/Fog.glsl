// The backdrop that the haze fades into. We are high above the planet: its rim lies below eye level, with cloud
// banks on it, land and clouds before it and the open sky above.
#vertex
#include "WholeView"

#fragment
uniform sampler2D _Clouds;
uniform vec4 _CloudLight = vec4(1, 1, 1, 1);
uniform vec4 _CloudShade = vec4(0.75, 0.85, 0.95, 1);
uniform vec4 _LandColour;
uniform float _Horizon = -0.3;

in vec3 sight;
out vec4 pixel;

// The banks have melted into the sky this far below the rim, and the ground begins.
const float BanksEnd = 0.09;

vec3 bank(vec3 behind, vec3 sky, vec3 crest, float depth, float fade)
{
    return mix(behind, mix(crest, sky, max(saturate(depth * 13.0), fade)), smoothstep(0.0, 0.003, depth));
}

void main()
{
    vec3 direction = normalize(sight);
    vec3 sky = skyColour(direction.y);
    float below = _Horizon - direction.y;

    // Banks and ground never overlap, so they share two look-ups: this fills the screen, also without a graphics card.
    // The land and the clouds above it slide by at their own speeds.
    bool overhead = direction.y > 0.0;
    bool atRim = below < BanksEnd && !overhead;
    vec2 around = normalize(direction.xz + 1e-5);
    vec2 ground = direction.xz / (overhead ? direction.y * 1.4 + 0.2 : max(below, 0.0) + 0.3);
    vec2 cloudAt = ground * 0.36 + _CameraPosition.xz * 0.0009 + _Time * vec2(0.003, 0.001);
    float far = texture(_Clouds, atRim ? around * 0.9 + _Time * 0.0012 : ground * 0.2 + _CameraPosition.xz * 0.00025 + 0.37).r;
    float near = texture(_Clouds, atRim ? around * 0.72 + 0.4 - _Time * 0.0018 : cloudAt).r;

    float fade = smoothstep(0.03, BanksEnd, below);
    vec3 rim = bank(sky, sky, mix(sky, mix(_CloudShade.rgb, _CloudLight.rgb, 0.75), 0.55), far * 0.11 - 0.015 + below, fade);
    rim = bank(rim, sky, mix(sky, _CloudLight.rgb, 0.8), near * 0.11 - 0.065 + below, fade);

    float coast = smoothstep(0.6, 0.63, far) * 0.55 + smoothstep(0.74, 0.77, far) * 0.45;
    float sunny = texture(_Clouds, cloudAt + vec2(0.004, -0.012)).r;
    vec3 heap = mix(_CloudShade.rgb, _CloudLight.rgb, smoothstep(0.72, 0.76, sunny) * 0.55 + smoothstep(0.72, 0.92, near) * 0.45);
    vec3 land = mix(sky, _LandColour.rgb, coast * _LandColour.a);
    land = mix(land, _CloudShade.rgb, smoothstep(0.45, 0.8, near) * 0.3);
    land = mix(land, heap, smoothstep(0.715, 0.745, near) * _CloudLight.a);

    // The same clouds sail overhead, thinner.
    rim = mix(rim, heap, smoothstep(0.74, 0.8, near) * _CloudLight.a * 0.8 * smoothstep(0.02, 0.25, direction.y));

    // A trace of noise keeps the long gradients from showing bands.
    float noise = (fract(dot(gl_FragCoord.xy, vec2(0.7549, 0.5698))) - 0.5) / 255.0;
    pixel = vec4(mix(rim, land, saturate((below - BanksEnd) * 6.0)) + noise, 1.0);
}
