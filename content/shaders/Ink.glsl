// A drawn line around a figure: the inside of its mesh, swollen by a share of its distance so that the line keeps its width.
#vertex
#include "Attributes"

uniform float _Width = 0.003;
uniform float _SetBack = 0.16;

out vec3 position;
out vec4 colour;

void main()
{
    position = worldPosition();
    float size = saturate(length(inWorld[0].xyz) * 2.0);
    position += worldNormal() * _Width * size * distance(position, _CameraPosition);

    // Set back along the line of sight, it draws no lines around small features that lie on the surface.
    position += normalize(position - _CameraPosition) * _SetBack;
    colour = _Colour;
    gl_Position = _ViewProjection * vec4(position, 1.0);
}

#fragment
in vec3 position;
in vec4 colour;
out vec4 pixel;

void main()
{
    pixel = hazed(colour, position);
}
