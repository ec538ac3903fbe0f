#vertex
#include "Surface"

#fragment
uniform vec4 _WaterTintBase = vec4(0.3, 0.7, 0.9, 1);
uniform vec4 _WaterTintWaves = vec4(1, 1, 1, 1);
uniform sampler2D _MainTex;

in vec3 position;
in vec4 colour;
out vec4 pixel;

void main()
{
    // Height runs the pattern too, so that it streams down a waterfall.
    vec2 at = position.xz * 0.06 + vec2(0.0, position.y * 0.025);
    float waves = texture(_MainTex, at + vec2(0.01, 0.06) * _Time).r + texture(_MainTex, at * 1.3 + vec2(-0.02, 0.09) * _Time).r;
    pixel = hazed(vec4(mix(_WaterTintWaves.rgb, _WaterTintBase.rgb, smoothstep(0.75, 0.95, waves)), colour.a), position);
}
