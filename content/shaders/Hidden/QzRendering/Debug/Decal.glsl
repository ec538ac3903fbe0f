// The surfaces that take round shadows, in grey, with those shadows in pink.
#vertex
#include "Hidden/QzRendering/Debug/Replaced"

#fragment
#include "Lighting"

uniform float _Tag;

in vec3 position;
in vec3 normal;
out vec4 pixel;

void main()
{
    vec3 facing = normalize(normal);
    pixel = vec4(mix(vec3(0.4 + 0.25 * facing.y), vec3(1.0, 0.1, 0.6), saturate(shadowAt(position, facing) * _Tag * 3.0)), 1.0);
}
