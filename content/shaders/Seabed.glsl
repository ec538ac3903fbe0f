// A sea without water: shafts of light slant down to the horizon, and a net of light wanders over the ground.
#vertex
#include "WholeView"

#fragment
uniform float _Horizon = -0.3;
uniform vec4 _ShaftColour;
uniform vec4 _NetColour;

in vec3 sight;
out vec4 pixel;

void main()
{
    vec3 direction = normalize(sight);
    float above = direction.y - _Horizon;
    bool overhead = above > 0.0;

    // The two never overlap, so they share their sines: this fills the screen, also without a graphics card.
    float slant = (direction.x - 0.25) / (1.15 - direction.y);
    vec2 ground = direction.xz / (0.12 - min(above, 0.0)) * 5.0 + _CameraPosition.xz * 0.03;
    vec2 bent = ground + 0.8 * sin(ground.yx * 0.83 + _Time * 0.5);
    vec2 waves = sin(overhead ? slant * vec2(19.0, 43.0) + _Time * vec2(0.25, -0.35) : bent * 1.3 + bent.yx * vec2(0.5, -0.4));

    float shaft = smoothstep(0.1, 1.3, waves.x + waves.y * 0.55) * smoothstep(0.0, 0.42, above);
    float net = 1.0 - min(abs(waves.x), abs(waves.y));
    net *= net * net * smoothstep(0.05, 0.3, -above);
    pixel = overhead ? vec4(_ShaftColour.rgb, _ShaftColour.a * shaft) : vec4(_NetColour.rgb, _NetColour.a * net * net);
}
