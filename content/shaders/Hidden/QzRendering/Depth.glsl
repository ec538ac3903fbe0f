// What writes depth: white near the camera, half as bright every 35 units.
#vertex
#include "Hidden/QzRendering/Debug/Replaced"

#fragment
uniform float _SeeThrough;

in vec3 position;
out vec4 pixel;

void main()
{
    pixel = vec4(vec3(exp2(-distance(position, _CameraPosition) / 35.0)), 1.0 - _SeeThrough);
}
