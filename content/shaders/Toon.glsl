#include "OnSurface"
#include "Lighting"

uniform sampler2D _LightRamp;
uniform sampler2D _MatCap;
uniform vec4 _QzAddativeColor;

void main()
{
    pixel = hazed(vec4(lit(colour.rgb, glow, position, normalize(normal), _LightRamp, _MatCap) + _QzAddativeColor.rgb, colour.a), position);
}
