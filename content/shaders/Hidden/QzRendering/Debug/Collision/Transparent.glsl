// A trigger volume.
#vertex
#include "Hidden/QzRendering/Debug/Collision/Shape"

void main()
{
    place(0.002);
}

#fragment
in vec3 colour;
out vec4 pixel;

void main()
{
    pixel = vec4(colour, 0.22);
}
