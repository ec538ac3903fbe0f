// The backdrop that the haze fades into. We are high above the planet: its rim lies below eye level, with cloud
// banks on it, a sea of clouds before it and the open sky above.
#vertex
#include "Attributes"

// Half the width and height of the view, one unit from the camera.
uniform vec2 _ViewSlope;

out vec3 sight;

void main()
{
    // The quad is pinned to the corners of the view, wherever its object stands.
    sight = vec3(inPosition.xy * 2.0 * _ViewSlope, 1.0) * mat3(_View);
    gl_Position = vec4(inPosition.xy * 2.0, 0.0, 1.0);
}

#fragment
uniform sampler2D _Clouds;
uniform vec4 _CloudLight = vec4(1, 1, 1, 1);
uniform vec4 _CloudShade = vec4(0.75, 0.85, 0.95, 1);
uniform vec4 _LandColour;
uniform float _Horizon = -0.3;
uniform float _Stars;

in vec3 sight;
out vec4 pixel;

vec3 stars(vec3 direction)
{
    vec3 grid = direction * 42.0;
    vec3 dice = fract(floor(grid) * vec3(0.1031, 0.1030, 0.0973));
    dice += dot(dice, dice.yxz + 33.33);
    dice = fract((dice.xxy + dice.yxx) * dice.zyx);
    float size = 0.07 + 0.16 * dice.x * dice.x * dice.x;
    float star = 1.0 - smoothstep(0.0, size, length(cross(floor(grid) + 0.25 + 0.5 * dice, direction)));
    return mix(vec3(0.7, 0.85, 1.0), vec3(1.0, 0.9, 0.7), dice.y) * star * (1.1 + 0.5 * sin(_Time * 2.0 + dice.z * 40.0));
}

void main()
{
    vec3 direction = normalize(sight);
    vec3 sky = skyColour(direction.y);
    vec3 colour = sky;
    float below = _Horizon - direction.y;
    if (_Stars > 0.0)
    {
        colour += stars(direction) * _Stars * smoothstep(0.0, 0.1, -below);
    }

    // Two rows of cloud banks stand on the rim.
    vec2 around = normalize(direction.xz + 1e-5);
    float far = textureLod(_Clouds, around * 0.9 + _Time * 0.0012, 0.0).r * 0.11 - 0.015 + below;
    float near = textureLod(_Clouds, around * 0.72 + 0.4 - _Time * 0.0018, 0.0).r * 0.11 - 0.065 + below;
    vec3 bank = mix(_CloudShade.rgb, _CloudLight.rgb, 0.75);
    colour = mix(colour, mix(mix(sky, bank, 0.55), sky, saturate(far * 13.0)), smoothstep(0.0, 0.003, far));
    colour = mix(colour, mix(mix(sky, _CloudLight.rgb, 0.8), sky, saturate(near * 13.0)), smoothstep(0.0, 0.003, near));

    // The land far below and the clouds above it slide by at their own speeds.
    vec2 ground = direction.xz / (max(below, 0.0) + 0.3);
    float clear = smoothstep(0.02, 0.26, below);
    float land = textureLod(_Clouds, ground * 0.2 + _CameraPosition.xz * 0.00025 + 0.37, 0.0).r;
    float coast = smoothstep(0.6, 0.63, land) * 0.55 + smoothstep(0.74, 0.77, land) * 0.45;
    colour = mix(colour, _LandColour.rgb, coast * _LandColour.a * clear);

    vec2 at = ground * 0.36 + _CameraPosition.xz * 0.0009 + _Time * vec2(0.003, 0.001);
    float cloud = textureLod(_Clouds, at, 0.0).r;
    float sunny = textureLod(_Clouds, at + vec2(0.004, -0.012), 0.0).r;
    vec3 heap = mix(_CloudShade.rgb, _CloudLight.rgb, smoothstep(0.72, 0.76, sunny) * 0.55 + smoothstep(0.72, 0.92, cloud) * 0.45);
    colour = mix(colour, _CloudShade.rgb, smoothstep(0.45, 0.8, cloud) * 0.3 * clear);
    colour = mix(colour, heap, smoothstep(0.715, 0.745, cloud) * _CloudLight.a * clear);

    // A trace of noise keeps the long gradients from showing bands.
    pixel = vec4(colour + (fract(dot(gl_FragCoord.xy, vec2(0.7549, 0.5698))) - 0.5) / 255.0, 1.0);
}
