// Water that flows towards its object's -z and downwards, as fast as AnimateUVs scrolls it. The mesh's red is foam.
#tag QzOverDraw 1
#tag QzDepthMap 1
#vertex
#include "Attributes"

uniform vec2 _MainTexOffset;

out vec3 position;
out vec2 stream;
out vec4 colour;

void main()
{
    position = worldPosition();

    // Where it falls, the pattern is drawn out and so runs faster. The offset wraps at 1: only whole multiples of it are seamless.
    stream = vec2(inPosition.x * 1.25, inPosition.z * 0.06 + inPosition.y * 0.022) + _MainTexOffset;
    colour = inColour * inTint;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
uniform vec4 _WaterTintBase = vec4(0.3, 0.7, 0.9, 1);
uniform vec4 _WaterTintWaves = vec4(1, 1, 1, 1);

in vec3 position;
in vec2 stream;
in vec4 colour;
out vec4 pixel;

// 1 above zero, with an edge of one pixel.
float inside(float value)
{
    return saturate(value / max(fwidth(value), 0.0001) + 0.5);
}

void main()
{
    // Gently winding lanes, each with its own row of glints that taper at both ends.
    float across = stream.x + 0.16 * sin(stream.y * 31.416 + stream.x);
    float lane = floor(across);
    float swell = sin(6.2832 * (stream.y * (4.0 + mod(lane, 2.0) * 2.0) + lane * 0.382));
    float glint = inside((swell - 0.35) * (0.2 + 0.3 * colour.r) - abs(fract(across) - 0.5));
    float foam = inside(colour.r - 0.78 + 0.1 * sin(across * 4.0) + 0.08 * sin(stream.y * 62.832));

    vec3 deep = _WaterTintBase.rgb * (0.55 + 0.45 * _WaterTintBase.rgb);
    vec3 water = mix(deep, mix(_WaterTintBase.rgb, _WaterTintWaves.rgb, 0.3), saturate(colour.r * 1.6));
    pixel = hazed(vec4(mix(water, _WaterTintWaves.rgb, max(glint * 0.7, foam)), colour.a), position);
}
