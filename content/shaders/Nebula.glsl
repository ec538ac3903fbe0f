// Veils of coloured gas, and a pale band of far stars across the sky.
#vertex
#include "WholeView"

#fragment
uniform sampler2D _Clouds;
uniform vec4 _WarmColour;
uniform vec4 _ColdColour;

// How far above eye level the band crosses the middle of the view.
uniform float _Rise;

in vec3 sight;
out vec4 pixel;

void main()
{
    vec3 direction = normalize(sight);
    vec2 at = direction.xy + direction.z * 0.21;
    float broad = texture(_Clouds, at * 0.55 + vec2(_Time * 0.0012, 0.3)).r;
    float fine = texture(_Clouds, at * 1.1 + broad * 0.07 - vec2(0.4, _Time * 0.0016)).r;
    float across = direction.y - _Rise - direction.x * 0.42 + (broad - 0.5) * 0.2;
    float gas = (1.0 - smoothstep(0.0, 0.3, abs(across))) * (0.45 + 0.75 * fine);

    // In steps, like the light on everything else.
    float veils = gas * 0.5 + smoothstep(0.42, 0.45, gas) * 0.12 + smoothstep(0.76, 0.79, gas) * 0.16;
    pixel = vec4(mix(_ColdColour.rgb, _WarmColour.rgb, smoothstep(-0.4, 0.35, direction.x - across)), veils * _WarmColour.a);
}
