// The line around a toy. Unlike Ink it is measured in the model's own units, so it shrinks with a picture on a canvas.
#vertex
#include "Attributes"

uniform float _Width = 0.03;
uniform float _SetBack = 0.07;

out vec4 colour;

void main()
{
    float size = length(inWorld[0].xyz);
    vec3 position = worldPosition() + worldNormal() * _Width * size;
    vec3 ahead = vec3(_View[0].z, _View[1].z, _View[2].z);
    position += ahead * sign(dot(ahead, position - _CameraPosition)) * _SetBack * size;
    colour = _Colour;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
in vec4 colour;
out vec4 pixel;

void main()
{
    pixel = colour;
}
