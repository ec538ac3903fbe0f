// The beginning of a shader that only colours a surface. What follows it is the fragment stage.
#vertex
#include "Surface"

#fragment
in vec3 position;
in vec3 normal;
in vec4 colour;
in float glow;
out vec4 pixel;
