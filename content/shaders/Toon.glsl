#vertex
#include "Surface"

#fragment
#include "Lighting"

uniform sampler2D _LightRamp;
uniform sampler2D _MatCap;
uniform vec4 _QzAddativeColor;

in vec3 position;
in vec3 normal;
in vec4 colour;
in float glow;
out vec4 pixel;

void main()
{
    pixel = hazed(vec4(lit(colour.rgb, glow, position, normalize(normal), _LightRamp, _MatCap) + _QzAddativeColor.rgb, colour.a), position);
}
