// Water that flows towards its object's -z and downwards, as fast as AnimateUVs scrolls it. The mesh's red is foam.
#vertex
#include "Attributes"

out vec3 position;
out vec2 stream;
out vec4 colour;

void main()
{
    position = worldPosition();

    // Where it falls, the pattern is drawn out into streaks and so runs faster.
    stream = vec2(inPosition.x * 0.085, inPosition.z * 0.06 + inPosition.y * 0.016);
    colour = inColour * inTint;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
uniform vec4 _WaterTintBase = vec4(0.3, 0.7, 0.9, 1);
uniform vec4 _WaterTintWaves = vec4(1, 1, 1, 1);
uniform sampler2D _MainTex;
uniform vec2 _MainTexOffset;

in vec3 position;
in vec2 stream;
in vec4 colour;
out vec4 pixel;

void main()
{
    // The offset wraps at 1, so the two layers move by whole multiples of it.
    float waves = texture(_MainTex, stream + _MainTexOffset).r + texture(_MainTex, stream * 1.3 + 0.4 + _MainTexOffset * 2.0).r;
    float foam = colour.r * 0.9 + 1.1 - waves;
    vec3 water = mix(_WaterTintBase.rgb * (0.8 + 0.2 * colour.r), _WaterTintBase.rgb, smoothstep(-0.12, -0.08, foam));
    water = mix(water, _WaterTintWaves.rgb, smoothstep(0.18, 0.22, foam) * 0.35 + smoothstep(0.48, 0.53, foam) * 0.6);
    pixel = hazed(vec4(water, colour.a), position);
}
