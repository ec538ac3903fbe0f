// Solid things in dark grey; what is see-through in blue, over the whole of its triangles.
#vertex
#include "Hidden/QzRendering/Debug/Replaced"

#fragment
uniform float _SeeThrough;

in vec3 normal;
out vec4 pixel;

void main()
{
    pixel = _SeeThrough > 0.0 ? vec4(0.2, 0.8, 1.0, 0.4) : vec4(vec3(0.2 + 0.1 * normalize(normal).y), 1.0);
}
