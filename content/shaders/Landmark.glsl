// For what stands at the far end of the haze: lit like a toy, behind a veil of sky that does not thicken with distance.
#include "OnSurface"
#include "Lighting"

uniform sampler2D _LightRamp;
uniform sampler2D _MatCap;
uniform float _Veil = 0.22;

void main()
{
    vec3 sky = skyColour(normalize(position - _CameraPosition).y);
    pixel = vec4(mix(lit(colour.rgb, glow, position, normalize(normal), _LightRamp, _MatCap), sky, _Veil), 1.0);
}
