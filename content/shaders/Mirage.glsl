// What the heat only pretends: it wavers, and comes apart in slices as the alpha of its tint falls.
#tag QzOverDraw 1
#tag QzDepthMap 1
#vertex
#include "Attributes"

// How far it sways while it is whole.
uniform float _Waver;

out vec3 position;
out vec3 normal;
out vec4 colour;
out float glow;
out float whole;

void main()
{
    whole = inTint.a;
    position = worldPosition();
    position.x += sin(position.y * 1.3 + position.z * 0.9 + _Time * 5.0) * (_Waver + (1.0 - whole) * 1.4);
    normal = worldNormal();
    colour = inColour * vec4(inTint.rgb, 1.0) * _Colour;
    glow = inGlowAndSway.x;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
#include "Lighting"

uniform sampler2D _LightRamp;
uniform sampler2D _MatCap;

in vec3 position;
in vec3 normal;
in vec4 colour;
in float glow;
in float whole;
out vec4 pixel;

void main()
{
    float ripple = position.y + sin(position.x * 1.1 + _Time * 3.0) * 0.2 - _Time * 0.9;
    if (fract(ripple * 0.9) > whole * 1.01)
    {
        discard;
    }

    vec3 paint = mix(lit(colour.rgb, glow, position, normalize(normal), _LightRamp, _MatCap), vec3(1.0), (1.0 - whole) * 0.6);
    float shimmer = 0.5 + 0.5 * sin((ripple + position.z * 0.6) * 5.0);
    pixel = hazed(vec4(paint, mix(colour.a, colour.a * colour.a, shimmer)), position);
}
