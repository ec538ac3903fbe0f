// What every shader gets from the window, and the haze that turns distance into sky.
uniform mat4 _View;
uniform mat4 _ViewProjection;
uniform vec3 _CameraPosition;
uniform float _Time;
uniform float _PassingDistance;

uniform float QzR_FogEnd = 100000;
uniform float QzR_FogDensity = 1;

// The sky's colour from straight down (0) to straight up (1).
uniform sampler2D _SkyRamp;

float saturate(float value)
{
    return clamp(value, 0.0, 1.0);
}

vec3 skyColour(float rise)
{
    return texture(_SkyRamp, vec2(rise * 0.5 + 0.5, 0.5)).rgb;
}

float hazeAt(float range)
{
    return saturate(1.0 - (QzR_FogEnd - range) * QzR_FogDensity);
}

// What passes close by the camera dissolves.
float passing(float range)
{
    return saturate(range * 2.0 / max(_PassingDistance, 0.0001) - 1.0);
}

// The last stretch of the haze dissolves things, so that they do not stand as flat cut-outs before clouds and planets.
vec4 hazed(vec4 colour, vec3 position)
{
    vec3 sight = position - _CameraPosition;
    float range = length(sight);
    float haze = hazeAt(range);
    return vec4(mix(colour.rgb, skyColour(sight.y / range), haze), colour.a * passing(range) * (1.0 - smoothstep(0.72, 1.0, haze)));
}
