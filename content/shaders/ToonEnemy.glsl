// Danger has a ramp and a rim of its own, so that it stands out in every light.
#include "OnSurface"
#include "Lighting"

uniform sampler2D _LightRampEnemy;
uniform sampler2D _MatCapEnemy;

void main()
{
    vec4 clear = vec4(lit(colour.rgb, glow, position, normalize(normal), _LightRampEnemy, _MatCapEnemy), colour.a);

    // The haze takes it later than all else, so that it is still red at the far end of a lock.
    float range = distance(position, _CameraPosition);
    float haze = hazeAt(range);
    pixel = mix(clear, hazed(clear, position), haze * haze);
    pixel.a *= passing(range);
}
