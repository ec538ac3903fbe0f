// A far planet painted on a quad.
#include "InSky"

// The bands from pole to pole.
uniform sampler2D _MainTex;
uniform sampler2D _Clouds;
uniform vec4 _RingColour;
uniform vec4 _HaloColour;
uniform float _Tilt;
uniform float _Blotches;
uniform float _Veil = 0.3;

// 1 for a sun, which has no dark side.
uniform float _Shines;
uniform float _Horizon = -0.3;

// For a planet so near that the 256 steps of the clouds' colours would show in its coasts.
uniform float _IsNear;

vec4 over(vec4 top, vec4 below)
{
    float alpha = top.a + below.a * (1.0 - top.a);
    return vec4(mix(below.rgb, top.rgb, top.a / max(alpha, 1e-4)), alpha);
}

// Blended here in full precision: the hardware's own steps would be seen.
float cloudsAt(vec2 at)
{
    if (_IsNear == 0.0) return texture(_Clouds, at).r;
    ivec2 size = textureSize(_Clouds, 0);
    vec2 place = fract(at) * vec2(size);
    ivec2 middle = ivec2(place);
    vec2 off = fract(place) - 0.5;
    vec2 weights[3] = vec2[](0.5 * (0.5 - off) * (0.5 - off), 0.75 - off * off, 0.5 * (0.5 + off) * (0.5 + off));
    float sum = 0.0;
    for (int y = 0; y < 3; y++)
        for (int x = 0; x < 3; x++)
            sum += weights[x].x * weights[y].y * texelFetch(_Clouds, (middle + ivec2(x, y) - 1 + size) % size, 0).r;
    return sum;
}

void main()
{
    float rise = normalize(sight).y;
    vec3 sky = skyColour(rise);
    float radius = length(point);
    float blur = fwidth(radius);
    vec2 tilted = mat2(cos(_Tilt), -sin(_Tilt), sin(_Tilt), cos(_Tilt)) * point;
    vec3 facing = vec3(point, sqrt(max(1.0 - radius * radius, 0.0)));

    float swirl = cloudsAt(tilted * vec2(0.16, 0.22) / (0.7 + 0.3 * facing.z) + vec2(_Time * 0.002, 0.0)) * 0.6 - 0.3;
    vec3 paint = texture(_MainTex, vec2(0.5 + (tilted.y + facing.z * 0.22) * 0.42 + swirl * _Blotches, 0.5)).rgb;
    float sun = dot(facing, vec3(-0.6, 0.55, 0.58)) + _Shines * 2.0;
    paint = mix(paint * sky * 0.9 + sky * 0.18, paint, smoothstep(0.0, 0.08, sun) * 0.55 + smoothstep(0.4, 0.48, sun) * 0.45);
    paint = mix(paint, _HaloColour.rgb, smoothstep(0.8, 1.0, radius) * 0.35);
    vec4 ball = vec4(paint, 1.0 - smoothstep(1.0 - blur, 1.0, radius));

    float orbit = length(tilted * vec2(1.0, 4.2));
    float soft = fwidth(orbit);
    float band = smoothstep(1.3, 1.3 + soft, orbit) * (1.0 - smoothstep(1.92 - soft, 1.92, orbit));
    vec4 ring = vec4(_RingColour.rgb, _RingColour.a * band * (1.0 - 0.6 * (1.0 - smoothstep(0.02, 0.02 + soft, abs(orbit - 1.66)))));

    float halo = saturate(2.0 - radius);
    pixel = over(tilted.y < 0.0 ? over(ring, ball) : over(ball, ring), vec4(_HaloColour.rgb, _HaloColour.a * halo * halo * halo));
    pixel = vec4(mix(pixel.rgb, sky, _Veil), pixel.a * smoothstep(0.03, 0.13, rise - _Horizon));
}
