// A backdrop before the sky: a cave. Lava shows between the plates of its floor, and lights pillars and a roof of stalactites.
#vertex
#include "WholeView"

#fragment
uniform sampler2D _Clouds;
uniform vec4 _Rock = vec4(0.16, 0.07, 0.22, 1);
uniform vec4 _Seam = vec4(1, 0.4, 0.12, 1);
uniform vec4 _Heat = vec4(1, 0.78, 0.3, 1);
uniform float _Horizon = -0.3;

in vec3 sight;
out vec4 pixel;

// 1 above zero, with an edge of one pixel.
float inside(float value)
{
    return saturate(value / max(fwidth(value), 0.00001) + 0.5);
}

float spikes(float along)
{
    float tooth = 1.0 - abs(sin(along + 0.8 * sin(along * 0.37)));
    return tooth * tooth * (0.6 + 0.4 * sin(along * 0.61 + 1.0));
}

// One wall of the hall: teeth from above and below, and pillars where they have met. It opens towards the way.
vec3 wall(vec3 behind, vec3 sky, float heading, float rise, float count, float height, float veil)
{
    float along = heading * count;
    float teeth = spikes(along * 3.0 + count) * 0.3 + pow(abs(sin(along * 0.5)), 9.0) * 0.56;
    float rock = teeth + abs(rise / height - 0.5) - 0.5;
    vec3 lit = mix(_Rock.rgb, _Seam.rgb, 0.5 * saturate(1.0 - rise / height * 2.2));
    return mix(behind, mix(lit, sky, max(veil, saturate(0.55 - rise * 9.0))), inside(rock));
}

void main()
{
    vec3 direction = normalize(sight);
    vec3 sky = skyColour(direction.y);
    float rise = direction.y - _Horizon;
    float heading = atan(direction.x, direction.z);

    vec3 hall = wall(sky, sky, heading, rise, 23.0, 0.26, 0.78);
    hall = wall(hall, sky, heading, rise + 0.015, 13.0, 0.36, 0.52);
    hall = wall(hall, sky, heading, rise + 0.04, 7.0, 0.48, 0.2);

    // Six-sided plates of crust, which have melted away in places.
    vec2 ground = direction.xz / (max(-rise, 0.0) + 0.13) + _CameraPosition.xz * 0.005;
    float cool = texture(_Clouds, ground * 0.17 + _Time * 0.003).r;
    const vec2 cell = vec2(1.0, 1.732);
    vec2 at = ground * 4.6 + 0.16 * sin(ground.yx * 7.0);
    vec2 even = abs(mod(at, cell) - cell * 0.5);
    vec2 odd = abs(mod(at + cell * 0.5, cell) - cell * 0.5);
    vec2 within = dot(even, even) < dot(odd, odd) ? even : odd;
    float seam = max(within.x, dot(within, cell * 0.5)) - mix(0.2, 0.495, smoothstep(0.12, 0.55, cool));

    vec3 crust = mix(_Rock.rgb, _Seam.rgb, 0.06 + 0.26 * smoothstep(-0.2, 0.0, seam) * (1.1 - cool));
    vec3 lava = mix(_Seam.rgb * (1.15 - cool * 0.7), _Heat.rgb, smoothstep(0.02, 0.3, seam));
    vec3 sea = mix(mix(crust, lava, inside(seam)), sky, mix(0.9, 0.1, saturate(-rise * 3.6)));
    pixel = vec4(mix(hall, sea, smoothstep(0.01, 0.06, -rise)), 1.0);
}
