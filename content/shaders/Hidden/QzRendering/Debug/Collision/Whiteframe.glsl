// The edges of a collider.
#vertex
#include "Hidden/QzRendering/Debug/Collision/Shape"

void main()
{
    place(0.005);
}

#fragment
in vec3 colour;
out vec4 pixel;

void main()
{
    pixel = vec4(colour, 1.0);
}
