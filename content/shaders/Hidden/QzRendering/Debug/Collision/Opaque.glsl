// A solid collider, darker than its edges.
#vertex
#include "Hidden/QzRendering/Debug/Collision/Shape"

void main()
{
    place(0.002);
}

#fragment
in vec3 normal;
in vec3 colour;
out vec4 pixel;

void main()
{
    pixel = vec4(colour * (0.6 + 0.22 * dot(normalize(normal), vec3(-0.35, 0.85, -0.4))), 1.0);
}
