// A cloud shape in the colours of the sky's own clouds, thinning towards its outline.
#include "OnSurface"

uniform vec3 _Light0Dir = vec3(0.35, -0.8, 0.48);
uniform vec4 _CloudLight = vec4(1, 1, 1, 1);
uniform vec4 _CloudShade = vec4(0.75, 0.85, 0.95, 1);

void main()
{
    vec3 facing = normalize(normal);
    vec3 sight = normalize(position - _CameraPosition);
    vec3 cloud = mix(_CloudShade.rgb, _CloudLight.rgb, smoothstep(-0.1, 0.55, dot(facing, -_Light0Dir)));
    float outline = 1.0 - abs(dot(facing, sight));
    pixel = hazed(vec4(mix(cloud * colour.rgb, skyColour(sight.y), outline * outline * 0.45), colour.a), position);
}
